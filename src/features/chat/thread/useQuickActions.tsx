import { useState } from 'react';
import { PanneauActionsChat } from '#/features/chat/thread/actionsPanel/PanneauActionsChat';
import { useRetourFermePanneau } from '#/features/chat/thread/actionsPanel/useRetourFermePanneau';
import { prechargerEvenementsOuverts } from '#/features/events/queries/openEventsStore';
import { lazyWithPreload } from '#/ui/lazy/lazyWithPreload';
import { withSuspense } from '#/ui/lazy/withSuspense';
import type { ChatAction } from './actionsPanel/RangeesActionsChat';

const EventPickerSheet = withSuspense(
  lazyWithPreload(() => import('#/features/events/pickers/EventPickerSheet'), 'EventPickerSheet'),
  null,
);

interface QuickActions {
  actions: ChatAction[];
  onShareEvent: (eventId: string) => void;
  /** Absent where nobody can be challenged. */
  onChallenge: (() => void) | undefined;
}

/** The panel behind the composer's plus, and the sheet that it leads to. */
export function useQuickActions({ actions, onShareEvent, onChallenge }: QuickActions) {
  const [showActions, setShowActions] = useState(false);
  const [isPicking, setPicking] = useState<boolean>();
  useRetourFermePanneau(showActions, () => setShowActions(false));

  const onShowActions = (isOpen: boolean) => {
    if (isOpen) prechargerEvenementsOuverts();
    setShowActions(isOpen);
  };
  const act = (id: string) => {
    setShowActions(false);
    if (id === 'challenge') onChallenge?.();
    else setPicking(true);
  };
  const share = (eventId: string) => {
    if (isPicking) onShareEvent(eventId);
    setPicking(false);
  };

  const actionsPanel = (
    <PanneauActionsChat actions={actions} apparenceV2 onAction={act} ouvert={showActions} testID="chat-actions" />
  );
  const sheet =
    isPicking === undefined ? null : (
      <EventPickerSheet onClose={() => setPicking(false)} onSelectEvent={share} visible={isPicking} />
    );
  return { inputs: { showActions, onShowActions, actionsPanel }, sheet };
}
