import type { Group } from '#/features/leagues/group';
import type { Conversation } from './conversation';

export const conversationMuette = (
  { isMuted, mutedBy }: Pick<Conversation, 'isMuted' | 'mutedBy'>,
  memberId: string,
) => (typeof isMuted === 'boolean' ? isMuted : (mutedBy?.includes(memberId) ?? false));

export const ligueMuette = ({ mutedAt, myMutedAt }: Pick<Group, 'mutedAt' | 'myMutedAt'>) =>
  Boolean(mutedAt || myMutedAt);
