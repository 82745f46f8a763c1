import type { ReactNode } from 'react';
import type { RowViews } from '#/features/chat/menu/mesurerBulle';
import type { EventChatMessage } from '#/features/event-detail/chat/data/eventChatMessage';

/** What a bubble needs to know of the event and of its reader. */
interface ContexteDesBulles {
  /** The event's two sides. */
  issueALabel?: string | null | undefined;
  issueBLabel?: string | null | undefined;
  libellesParIssue: Readonly<Record<string, string>>;
  currentUserId?: string | undefined;
  /** The side that the member backs. */
  campMoi?: string | null | undefined;
}

export interface ChatMessageBubbleProps extends ContexteDesBulles {
  message: EventChatMessage;
  onReaction: (messageId: string, emoji: string) => void;
  /** Left out where nobody can answer. */
  onReply?: ((message: EventChatMessage) => void) | undefined;
  onStickerLongPress?: ((sonicStickerId: string) => void) | undefined;
  onUserPress?: ((userId: string) => void) | undefined;
  onDelete?: ((messageId: string) => void) | undefined;
  /** Opens what can be done with the message. */
  onMenu?: ((message: EventChatMessage, views: RowViews, copie: ReactNode) => void) | undefined;
  /** The message whose copy is raised over the thread. */
  hiddenId?: string | null | undefined;
  debutDeRafale: boolean;
  finDeRafale: boolean;
  /** Who said the words that it answers. */
  pseudoCite?: string | undefined;
}
