import { type ComponentProps, useEffect, useState } from 'react';
import { toast } from '#/core/toast';
import { PlaceBetSheet } from '#/features/betting/sheet/PlaceBetSheet';
import type { Event } from '#/features/events/event';
import { getEventOutcomes } from '#/features/events/eventOutcomes';
import { useEvent } from '#/features/events/queries/useEvent';
import { i18n } from '#/i18n/i18n';
import { useWaitingWish } from '#/ui/navigation/useWish';

export interface DemandeDePari {
  eventId: string;
  issue: string;
}

export type NavigationDuPari = ComponentProps<typeof PlaceBetSheet>['navigation'];

interface Props {
  demande: DemandeDePari | null | undefined;
  onFin: () => void;
  navigation: NavigationDuPari;
}

/** The bet sheet of a list of cards. It opens once the event is known, and is kept while it slides out. */
export function HotePariDuFil({ demande, onFin, navigation }: Props) {
  const { data, error, isPaused } = useEvent(demande?.eventId);
  const [ouverte, ouvrir] = useState<(DemandeDePari & { event: Event }) | null>(null);
  const visible = Boolean(demande) && ouverte?.eventId === demande?.eventId && ouverte?.issue === demande?.issue;
  // A list may bring an event without its outcomes: the sheet would have no side to choose.
  const connu = demande && data?.id === demande.eventId && getEventOutcomes(data) ? data : undefined;
  if (demande && connu && !visible) ouvrir({ ...demande, event: connu });
  useWaitingWish(Boolean(demande) && !visible, onFin);

  // A sheet that is open stays, whatever becomes of the request. One that waited for the network would open unasked.
  const echec = Boolean(demande) && !visible && !connu && (error !== null || isPaused);
  useEffect(() => {
    if (!echec) return;
    toast.outcome({ type: 'error', message: i18n.t('common.error') });
    onFin();
  }, [echec, onFin]);

  if (!ouverte) return null;
  return (
    <PlaceBetSheet
      event={ouverte.event}
      navigation={navigation}
      onClose={onFin}
      selectedIssue={ouverte.issue}
      visible={visible}
    />
  );
}
