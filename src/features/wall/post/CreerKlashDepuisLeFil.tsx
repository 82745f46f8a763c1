import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { toast } from '#/core/toast';
import { useBalanceConnu } from '#/features/auth/balance';
import type { Event } from '#/features/events/event';
import { EventPickerSheet } from '#/features/events/pickers/EventPickerSheet';
import { useEvent } from '#/features/events/queries/useEvent';
import { useWaitingWish } from '#/ui/navigation/useWish';
import { CreateKlashSheet } from './CreateKlashSheet';
import { evaluerEligibilite } from './postingRules';

interface CreerKlashDepuisLeFilProps {
  visible: boolean;
  /** Another value for each opening. */
  ouverture: unknown;
  onClose: () => void;
}

interface Choix {
  ouverture: unknown;
  /** Null once the event couldn't be read: kept, its form would open by itself when it can be. */
  eventId: string | null;
}

const porteUnKlash = (event: Event) => evaluerEligibilite(event).ok;

/** Picks an open event, then posts a klash on it. */
export function CreerKlashDepuisLeFil({ visible, ouverture, onClose }: CreerKlashDepuisLeFilProps) {
  const { t } = useTranslation();
  const [choix, setChoix] = useState<Choix | null>(null);
  const eventId = choix && choix.ouverture === ouverture ? choix.eventId : null;
  const { data, error, isLoading, isPaused } = useEvent(eventId);
  const event = eventId !== null && data?.id === eventId ? data : null;
  const solde = useBalanceConnu();

  // The picker comes back then: nothing else would be on screen to go on with, or to close.
  const illisible = eventId !== null && !event && (isPaused || (!isLoading && error !== null));
  if (illisible) setChoix({ ouverture, eventId: null });
  const echec = choix !== null && choix.eventId === null;
  useEffect(() => {
    if (echec) toast.outcome({ type: 'error', message: t('wall.errorTitle') });
  }, [echec, t]);

  const fermer = () => {
    setChoix(null);
    onClose();
  };
  useWaitingWish(eventId !== null && !event, fermer);
  // Among the posts, the new klash lands below the screen's edge: nothing else would say that it is posted.
  const confirm = () => toast.success(t('refonte.klash.pose.publie'));
  return (
    <>
      <EventPickerSheet
        convient={porteUnKlash}
        onClose={onClose}
        onSelectEvent={(id) => setChoix({ ouverture, eventId: id })}
        titre={t('wall.createCta')}
        visible={visible && eventId === null}
      />
      {event ? (
        <CreateKlashSheet balanceCentimes={solde} event={event} onClose={fermer} onSuccess={confirm} ouvertAuMontage />
      ) : null}
    </>
  );
}
