import { useQueryClient } from '@tanstack/react-query';
import { useDoor } from '#/core/navigation/doors';
import { useOuvrirProfil } from '#/core/navigation/useOuvrirProfil';
import { cachedEvent } from '#/features/chat/cards/cachedEvent';
import type { Message } from '#/features/chat/messages/message';
import type { CardActions } from '#/features/chat/thread/chatViewProps';
import type { Event } from '#/features/events/event';
import { useEvent } from '#/features/events/queries/useEvent';
import type { Group } from '#/features/leagues/group';
import { LazyGroupPlaceBetSheet } from '#/features/leagues/page/bet/LazyGroupPlaceBetSheet';
import { takesLeagueBets } from '#/features/leagues/page/bet/takesLeagueBets';
import { useFeuilleRetenue } from '#/ui/sheets/useFeuilleRetenue';

/** Where the cards of a league's chat lead, and the sheet in which a challenge is answered. */
export function useLeagueCards(group: Group | undefined, messages: readonly Message[]) {
  const client = useQueryClient();
  const openEvent = useDoor('EventDetail');
  const openKlash = useDoor('WallBetDetail');
  const { cible, ouverte, ouvrir, fermer, liberer } = useFeuilleRetenue<Event>();
  // The event that a message holds may be days old.
  const current = useEvent(cible?.id ?? '').data;

  const inputs: CardActions = {
    onOpenSender: useOuvrirProfil(),
    onNavigateEvent: (eventId) => openEvent({ eventId }),
    onOpenKlash: (wallBetId) => openKlash({ wallBetId }),
    onPlaceBetEvent:
      group &&
      ((eventId) => {
        const event =
          cachedEvent(client, eventId) ?? messages.findLast((message) => message.event?.id === eventId)?.event;
        if (!event) openEvent({ eventId });
        else if (takesLeagueBets(client, { event })) ouvrir(event);
      }),
  };

  const sheet = cible && group && (
    <LazyGroupPlaceBetSheet
      apresDescente={liberer}
      event={{ event: current?.id === cible.id ? current : cible }}
      group={group}
      groupId={group.id}
      onClose={fermer}
      visible={ouverte}
    />
  );
  return { inputs, sheet };
}
