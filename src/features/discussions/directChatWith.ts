import type { DirectChatParams } from '#/features/chat/direct/directChatParams';

interface Person {
  id: string;
  username: string;
  isOnline?: boolean | undefined;
  /** A friend's record names the picture so, a chat's participant `avatarUrl`. */
  avatar?: string | undefined;
  avatarUrl?: string | null | undefined;
}

export const directChatWith = (person: Person, conversationId?: string): DirectChatParams => ({
  friendId: person.id,
  friendUsername: person.username,
  friendAvatarUrl: person.avatarUrl ?? person.avatar ?? undefined,
  friendIsOnline: person.isOnline,
  conversationId,
});
