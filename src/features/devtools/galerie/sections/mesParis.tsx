/*
 * Shows a member's bets in four situations, then the capsule of bets in play and the bar that
 * splits the stakes. The capsule finds its figures in a query cache, so it is wrapped in a
 * provider with a separate client filled beforehand. The cards share one instant, taken when the
 * section mounts.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { useState } from 'react';
import { View } from 'react-native';
import { queryKeys } from '#/core/cache/queryKeys';
import { ModeRefonte } from '#/design/theme/ModeRefonte';
import { CapsuleEnJeu } from '#/features/betting/capsule/CapsuleEnJeu';
import { CartePariV2 } from '#/features/betting/myBets/card/CartePariV2';
import type { Bet } from '#/features/betting/rules/bet';
import { MomentumBar } from '#/features/event-detail/chat/momentum/MomentumBar';

const event = {
  id: 'e',
  title: 'La France gagne la finale dimanche ?',
  issueA: 'Oui',
  issueB: 'Non',
  category: 'sport',
};
const awa = { id: 'awa', username: 'awa' };
const RIEN = () => {};

/**
 * The four bets share an event, side, stake and date; each entry adds only what sets its situation
 * apart. The ids must stay distinct since they serve as list keys.
 */
const parisDe = (maintenant: number): Bet[] => {
  const createdAt = new Date(maintenant).toISOString();
  const pari = { event, issue: 'A', amount: 250_000, createdAt, resolvedAt: createdAt };
  return [
    { ...pari, id: 'attend', status: 'PENDING' },
    { ...pari, id: 'partiel', status: 'PENDING', amountPool: 100_000, opponents: [awa] },
    { ...pari, id: 'gagne', status: 'WON', winAmount: 475_000, opponents: [awa, { id: 'm', username: 'malo' }] },
    { ...pari, id: 'perdu', status: 'LOST', opponents: [awa] },
  ];
};

/** The capsule reads the wallet from the cache: a sample must stay out of the member's own. */
function cacheDExemple() {
  // The entry is written before any component reads it. An infinite gcTime keeps the cache from
  // dropping it while it has no reader, which the default would do after a few minutes.
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } });
  // Must use the key the capsule reads. The amount matches three stakes of 250 000.
  client.setQueryData(queryKeys.wallet.overview, { pendingBetsCount: 3, pendingBetsHeldAmount: 750_000 });
  return client;
}

function Exemples() {
  // The function is passed, not called: React runs it on the first render only. Calling it here
  // would build a client on every render and throw it away.
  const [cache] = useState(cacheDExemple);
  // Also passed uncalled, so the time is read once. Cards get the same instant as their creation
  // date and as their present, and a new render doesn't age them.
  const [maintenant] = useState(Date.now);
  return (
    <>
      {parisDe(maintenant).map((bet) => (
        <CartePariV2
          bet={bet}
          key={bet.id}
          maintenant={maintenant}
          onContester={RIEN}
          onDefier={RIEN}
          onOuvrir={RIEN}
        />
      ))}
      <QueryClientProvider client={cache}>
        <View style={{ alignItems: 'center' }}>
          {/* It takes the tab bar's colour, which follows the theme. */}
          <ModeRefonte mode={null}>
            <CapsuleEnJeu onPress={RIEN} />
          </ModeRefonte>
        </View>
      </QueryClientProvider>
      <MomentumBar
        segments={[
          { code: 'A', label: 'Oui', percent: 62 },
          { code: 'B', label: 'Non', percent: 38 },
        ]}
        totalBets={216}
        totalPool={4_830_000}
      />
    </>
  );
}

export const mesParis = {
  titre: 'Mes paris',
  recette:
    'CartePariV2 pour un pari du membre, CapsuleEnJeu pour ceux en jeu, MomentumBar pour la répartition des mises',
  Exemples,
};
