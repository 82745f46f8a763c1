import type { QueryClient } from '@tanstack/react-query';
import type { TFunction } from 'i18next';
import { formatZuv } from '#/core/format/amounts';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { poserSoldeServi } from '#/core/session/servedBalance';
import { toast } from '#/core/toast';
import { refreshBalance } from '#/features/auth/sessionActions';
import { refreshAfterCancellation, refreshCancelPreview } from '#/features/betting/betRefreshes';
import type { BetCancelled } from '#/features/betting/betsApi';
import { lireRefusAnnulation } from './cancelRefusal';

interface PortsDAnnulation {
  t: TFunction;
  envoyer: (betId: string) => Promise<BetCancelled>;
  /** Takes over the balance that came with the answer. */
  poserSolde: (balance: number) => void;
  rafraichir: () => void;
  /** The figures that the member decides on. */
  rafraichirApercu: (betId: string) => void;
  confirmer: (message: string) => void;
}

interface VueDAnnulation {
  montrerRefus: (texte: string) => void;
  onClose: () => void;
}

interface Monde extends Pick<PortsDAnnulation, 't' | 'envoyer'> {
  client: QueryClient;
  eventId: string | null | undefined;
}

/** The app around a cancellation. */
export const portsDAnnulation = ({ client, eventId, ...ports }: Monde): PortsDAnnulation => ({
  ...ports,
  poserSolde: (balance) => poserSoldeServi(client, balance),
  rafraichir: () => {
    refreshAfterCancellation(client, eventId);
    void refreshBalance();
  },
  rafraichirApercu: (betId) => refreshCancelPreview(client, betId),
  confirmer: (message) => toast.success(message),
});

/** Cancels a bet and brings what shows its money up to date, also when the answer is lost. */
export async function annulerPari(betId: string, ports: PortsDAnnulation, vue: VueDAnnulation) {
  const { t } = ports;
  // The balance that comes back belongs to the member who asked, not to the next one.
  const session = generationDeSession();
  try {
    const { newBalance, refundedAmount } = await ports.envoyer(betId);
    if (!sessionToujours(session)) return;
    ports.poserSolde(newBalance);
    ports.rafraichir();
    ports.confirmer(t('refonte.pari.annulation.succes', { montant: formatZuv(refundedAmount) }));
    vue.onClose();
  } catch (failure) {
    if (!sessionToujours(session)) return;
    const { message, reponsePerdue } = lireRefusAnnulation(failure, t);
    if (reponsePerdue) ports.rafraichir();
    vue.montrerRefus(message);
    ports.rafraichirApercu(betId);
  }
}
