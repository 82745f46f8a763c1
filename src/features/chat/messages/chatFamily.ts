import { NotDoneError } from '#/core/write/failures';
import type { StarredMessages } from '#/features/chat/conversations/conversationsApi';
import { type ChatHistory, directHistory } from './history';
import type { ThreadCache } from './threadCache';
import { directThreads } from './threads';

/** What the writes about messages need to know of the direct chats, or of the leagues'. */
export interface ChatFamily {
  threads: ThreadCache;
  history: ChatHistory;
  /** Under this name the starred messages of the family are served. */
  stars: keyof StarredMessages;
}

export const DIRECT: ChatFamily = { threads: directThreads, history: directHistory, stars: 'dm' };

export const noChat = () => Promise.reject(new NotDoneError(new Error('No conversation')));
