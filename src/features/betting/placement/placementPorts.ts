import type { QueryClient } from '@tanstack/react-query';
import type { TFunction } from 'i18next';
import { toast } from '#/core/toast';
import { refreshBalance } from '#/features/auth/sessionActions';
import { refreshAfterPlacement, refreshBetsOnEvent, refreshEvent } from '#/features/betting/betRefreshes';
import { CASCADE_RETRY_TIMEOUT_MS, placeCascadeBet } from '#/features/betting/betsApi';
import { inscrirePari, retenirIssue } from '#/features/betting/queries/newBet';
import type { Event } from '#/features/events/event';
import { vibrer } from '#/ui/touch/vibrer';
import { estJoignable } from './estJoignable';
import type { PortsDuPlacement } from './placeBet';

interface Monde extends Pick<PortsDuPlacement, 'envoyer' | 'envoyerDefi'> {
  client: QueryClient;
  event: Event;
  userId: string;
  t: TFunction;
}

/** The app around a placement: its network, its cache, its messages. */
export const portsDuPlacement = ({ client, event, userId, ...ports }: Monde): PortsDuPlacement => ({
  ...ports,
  estJoignable,
  renvoyer: (body, key) => placeCascadeBet(body, { idempotencyKey: key, timeoutMs: CASCADE_RETRY_TIMEOUT_MS }),
  vibrer,
  avertir: (message) => toast.error(message),
  inscrire: (body, answer) => inscrirePari(client, event, { ...body, userId }, answer),
  retenirIssue: ({ groupId, issue }) => {
    if (!groupId) retenirIssue(client, event, issue);
  },
  rafraichirApresPari: (eventId) => refreshAfterPlacement(client, eventId),
  rafraichirEvenement: (eventId) => refreshEvent(client, eventId),
  rafraichirMesParisSur: (eventId) => refreshBetsOnEvent(client, eventId),
  rafraichirSolde: refreshBalance,
});
