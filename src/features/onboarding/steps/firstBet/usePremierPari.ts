import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { generateIdempotencyKey } from '#/core/api/apiClient';
import { centimesToZuv, formatAmountCentimes } from '#/core/format/currency';
import { useMoneyIntention } from '#/core/money/useMoneyIntention';
import { useAuth } from '#/features/auth/useAuth';
import { refreshAfterPlacement } from '#/features/betting/betRefreshes';
import { MIN_BET_AMOUNT } from '#/features/betting/rules/stakes';
import type { Event } from '#/features/events/event';
import type { Side } from '#/features/events/eventOutcomes';
import { useVersLesNotifications } from '#/features/onboarding/steps/useVersLesNotifications';
import { showAlert } from '#/ui/dialogs/showAlert';
import { vibrer } from '#/ui/touch/vibrer';
import type { CampDuPari } from './camps';
import { premierPari } from './premierPari';
import { lireRefus, refusNet } from './refusDuPari';
import { oublierTentative, type Tentative } from './tentative';

export const MISE = formatAmountCentimes(MIN_BET_AMOUNT);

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

  const proposerEncore = (message: string, miseEnDoute: boolean) =>
    dire(
      message,
      { text: t('onboarding.firstBetSkip'), style: 'cancel', onPress: () => quitter(miseEnDoute) },
      { text: t('common.retry') },
    );

  const refuser = (failure: unknown, issue: Side) => {
    if (refusNet(failure)) setCle(generateIdempotencyKey());
    else setVerrou(issue);

    const refus = lireRefus(failure);
    if (refus === 'ferme' || refus === 'solde') vibrer('refus');
    if (refus === 'ferme') {
      dire(t('onboarding.firstBetEventClosed'));
      return onEvenementFerme();
    }
    if (refus === 'solde') {
      const plusTard = { text: t('onboarding.firstBetSkip'), onPress: () => quitter(false) };
      return dire(t('onboarding.firstBetNoBalance', { mise: MISE }), plusTard);
    }
    const estIncertain = refus === 'incertain';
    proposerEncore(t(estIncertain ? 'onboarding.firstBetUnsure' : 'onboarding.firstBetError'), estIncertain);
  };

  const { asked, isSending, outcome, submit } = useMoneyIntention(premierPari, {
    subject: event.id,
    onOutcome: (fin, { asked: pari, isShown }) => {
      if (!isShown) return;
      // Of a bet that the last run sent nobody knows more than before.
      if (fin.type === 'offline' && pari.cle !== reprise?.cle) return proposerEncore(t('common.notSentOffline'), false);
      if (fin.type !== 'done') return refuser('failure' in fin ? fin.failure : null, pari.issue);
      vibrer('pariConfirme');
      versLesNotifications({ stakeZuv: centimesToZuv(MIN_BET_AMOUNT), campName: pari.nomDuCamp });
      oublierTentative(userId);
    },
  });
  // The button stays busy for as long as this page can still be touched.
  const enCours = isSending || outcome?.type === 'done';

  return {
    enCours,
    /** The side that has left, or may have. */
    verrou: enCours && asked ? asked.issue : verrou,
    placer: ({ issue, nom }: CampDuPari) => submit({ userId, cle, eventId: event.id, issue, nomDuCamp: nom }),
    passer: () => quitter(verrou !== null),
  };
}
