import { oldestFirst } from '#/core/format/relativeDates';
import type { StarredMessages } from '#/features/chat/conversations/conversationsApi';
import type { Message } from '#/features/chat/messages/message';

/** The most that the server answers with, for all chats and leagues together. */
export const PLAFOND_ETOILES = 100;

export interface VueDesEtoiles {
  messages: Message[];
  /** The answer was full: some may be missing. */
  partielle: boolean;
}

const dansLOrdreDuFil = (messages: Message[]) =>
  messages.map((message) => ({ ...message, isStarred: true })).sort(oldestFirst);

const viewOf = ({ dm, group }: StarredMessages, kept: Message[]): VueDesEtoiles => ({
  messages: dansLOrdreDuFil(kept),
  partielle: dm.length + group.length >= PLAFOND_ETOILES,
});

export const starsOfConversation = (all: StarredMessages, id: string | undefined) =>
  viewOf(
    all,
    all.dm.filter(({ conversationId }) => conversationId === id),
  );

export const starsOfLeague = (all: StarredMessages, id: string | undefined) =>
  viewOf(
    all,
    all.group.filter(({ groupId }) => groupId === id),
  );
