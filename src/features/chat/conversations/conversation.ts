import type { ConversationOf } from '#/core/messages/conversationRow';
import type { Message } from '#/features/chat/messages/message';

export type Conversation = ConversationOf<Message>;
