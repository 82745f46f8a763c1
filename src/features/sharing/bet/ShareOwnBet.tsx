import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { toast } from '#/core/toast';
import { requeteTeinte } from '#/design/images/dominantHue';
import { teinteServie } from '#/design/images/tintSources';
import { adresseDeTeinte } from '#/design/images/tinyRendition';
import { teinteDeCouleur } from '#/design/tokens/hues';
import { useAuth } from '#/features/auth/useAuth';
import { miseAffichee } from '#/features/betting/model/betStakes';
import { issueDuPari } from '#/features/betting/myBets/card/issueDuPari';
import type { Bet } from '#/features/betting/rules/bet';
import { useShareBet } from '#/features/feed/queries/publications';
import { saysAlready } from '#/features/feed/queries/tellPostFailure';
import type { BetCardData } from '#/features/sharing/shareCardData';
import { useCreateStatus } from '#/features/status/statusMutations';
import { PartagePariV2 } from './PartagePariV2';

const cardOf = (bet: Bet, untitled: string): BetCardData => ({
  betId: bet.id,
  eventId: bet.event?.id ?? bet.eventId,
  eventTitle: bet.event?.title || untitled,
  eventImageUrl: bet.event?.imageUrl,
  eventCategory: bet.event?.category,
  eventSubcategory: bet.event?.subcategory,
  eventThematic: bet.event?.thematic,
  issue: issueDuPari(bet),
  amount: miseAffichee(bet),
  winnings: bet.winAmount ?? 0,
  isWin: bet.status === 'WON',
});

/** The hue that the server gives the event, else the one read from its picture. */
function useEventHue({ event }: Bet) {
  const served = teinteServie(event?.dominantHue);
  const tiny = adresseDeTeinte(event?.imageUrl ?? '');
  const { data: read } = useQuery({
    ...requeteTeinte(tiny ?? '', `${event?.id}:${event?.imageUrl}`),
    enabled: served === undefined && tiny !== null,
  });
  return served ?? read ?? teinteDeCouleur(event?.image?.dominantColor);
}

interface ShareOwnBetProps {
  bet: Bet;
  visible: boolean;
  onClose: () => void;
}

/** The share sheet of one of the member's bets, with the ways to their status and to the feed. */
export function ShareOwnBet({ bet, visible, onClose }: ShareOwnBetProps) {
  const { t } = useTranslation();
  const { user } = useAuth();
  const teinte = useEventHue(bet);
  const status = useCreateStatus();
  const post = useShareBet();
  const [isPublished, setPublished] = useState(false);
  const toFeed = (caption: string) =>
    post.mutate(
      { betId: bet.id, content: caption || undefined },
      {
        onSuccess: () => setPublished(true),
        // It was shared before, maybe from another phone.
        onError: (failure) => setPublished(saysAlready(failure)),
      },
    );

  const toStatus = (caption: string) =>
    void status.mutateAsync({ type: 'BET_SHARE', betId: bet.id, caption: caption || undefined }).then(
      () => {
        onClose();
        toast.success(t('share.postedToStatus'));
      },
      () => {},
    );

  return (
    <PartagePariV2
      data={cardOf(bet, t('bets.event'))}
      joueur={user && { id: user.id, pseudo: user.username, photoUrl: user.avatarUrl }}
      onClose={onClose}
      onPartagerStatut={toStatus}
      onPublierFil={toFeed}
      partageStatutEnCours={status.isPending}
      publicationFilEnCours={post.isPending}
      publieSurLeFil={isPublished}
      teinte={teinte}
      visible={visible}
    />
  );
}
