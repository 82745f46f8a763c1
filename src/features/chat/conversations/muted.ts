import type { Conversation } from './conversation';

export const conversationMuette = (
  { isMuted, mutedBy }: Pick<Conversation, 'isMuted' | 'mutedBy'>,
  memberId: string,
) => (typeof isMuted === 'boolean' ? isMuted : (mutedBy?.includes(memberId) ?? false));
