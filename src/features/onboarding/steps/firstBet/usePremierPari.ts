import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { generateIdempotencyKey } from '#/core/api/apiClient';
import { centimesToZuv, formatAmountCentimes } from '#/core/format/currency';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { useAuth } from '#/features/auth/useAuth';
import { useTacheUnique } from '#/features/auth/useTacheUnique';
import { refreshAfterPlacement } from '#/features/betting/betRefreshes';
import { placeCascadeBet } from '#/features/betting/betsApi';
import { MIN_BET_AMOUNT } from '#/features/betting/rules/stakes';
import type { Event } from '#/features/events/event';
import type { Side } from '#/features/events/eventOutcomes';
import { useVersLesNotifications } from '#/features/onboarding/steps/useVersLesNotifications';
import { showAlert } from '#/ui/dialogs/showAlert';
import { vibrer } from '#/ui/touch/vibrer';
import type { CampDuPari } from './camps';
import { lireRefus, refusNet } from './refusDuPari';
import { noterTentative, oublierTentative, type Tentative } from './tentative';

export const MISE = formatAmountCentimes(MIN_BET_AMOUNT);

const SANS_FIN = new Promise<never>(() => {});

interface Pari {
  event: Event;
  /** An earlier attempt without an answer: only that very bet may go out again. */
  reprise: Tentative | undefined;
  onEvenementFerme: () => void;
}

/** Places the one bet of the sign-up, once whatever happens on the way. */
export function usePremierPari({ event, reprise, onEvenementFerme }: Pari) {
  const { t } = useTranslation();
  const client = useQueryClient();
  const { user, refreshBalance } = useAuth();
  const versLesNotifications = useVersLesNotifications();
  const { enCours, lancer } = useTacheUnique();
  const [cle, setCle] = useState(() => reprise?.cle ?? generateIdempotencyKey());
  const [verrou, setVerrou] = useState<Side | null>(reprise?.issue ?? null);
  const userId = user?.id ?? '';

  const relireLArgent = () => {
    refreshAfterPlacement(client, event.id);
    refreshBalance();
  };

  const quitter = (miseEnDoute: boolean) => {
    if (miseEnDoute) relireLArgent();
    oublierTentative(userId);
    versLesNotifications();
  };

  const dire = (message: string, ...boutons: Parameters<typeof showAlert>[2] & object) =>
    showAlert(t('onboarding.firstBetTitle'), message, boutons);

  const refuser = (failure: unknown, issue: Side) => {
    if (refusNet(failure)) {
      setCle(generateIdempotencyKey());
      oublierTentative(userId);
    } else setVerrou(issue);

    const refus = lireRefus(failure);
    const plusTard = { text: t('onboarding.firstBetSkip'), onPress: () => quitter(refus === 'incertain') };
    if (refus === 'ferme' || refus === 'solde') vibrer('refus');
    if (refus === 'ferme') {
      dire(t('onboarding.firstBetEventClosed'));
      return onEvenementFerme();
    }
    if (refus === 'solde') return dire(t('onboarding.firstBetNoBalance', { mise: MISE }), plusTard);
    const message = t(refus === 'incertain' ? 'onboarding.firstBetUnsure' : 'onboarding.firstBetError');
    dire(message, { ...plusTard, style: 'cancel' }, { text: t('common.retry') });
  };

  const placer = ({ issue, nom }: CampDuPari) =>
    lancer(async () => {
      const session = generationDeSession();
      await noterTentative(userId, { cle, eventId: event.id, issue });
      const body = { eventId: event.id, issue, amount: MIN_BET_AMOUNT };
      const failure: unknown = await placeCascadeBet(body, { idempotencyKey: cle }).then(
        () => null,
        (reason: unknown) => reason ?? true,
      );
      // Signed out meanwhile: the next sign-in finds out what became of the bet.
      if (!sessionToujours(session)) return;
      if (failure) return refuser(failure, issue);
      vibrer('pariConfirme');
      relireLArgent();
      versLesNotifications({ stakeZuv: centimesToZuv(MIN_BET_AMOUNT), campName: nom });
      oublierTentative(userId);
      // The button stays busy for as long as this page can still be touched.
      return SANS_FIN;
    });

  return { enCours, verrou, placer, passer: () => quitter(verrou !== null) };
}
