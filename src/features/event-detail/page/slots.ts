import type { ComponentType } from 'react';
import { ChatTab } from '#/features/event-detail/chat/ChatTab';

interface Slots {
  /** The event's live chat, a layer over the page. */
  ChatTab: ComponentType<{ eventId: string; keyboardOffset: number }> | null;
  /** Whether a friend can be challenged from here. */
  peutDefier: boolean;
}

// Places of the event page that wait for their feature. Each is named here, and shows from then on.
export const slots: Slots = { ChatTab, peutDefier: false };
