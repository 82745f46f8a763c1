import { getOptimizedAvatarUrl } from '#/design/images/cdnVariants';
import type { EventMember } from '#/features/events/event';
import { AvatarR } from '#/ui/avatars/AvatarR';

export const avatarDe = ({ id, username, avatarUrl }: EventMember, taille: number) => (
  <AvatarR identifiant={id} photoUrl={getOptimizedAvatarUrl(avatarUrl, taille)} pseudo={username} taille={taille} />
);
