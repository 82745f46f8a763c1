import type { StyleProp, ViewStyle } from 'react-native';
import { getOptimizedAvatarUrl } from '#/design/images/cdnVariants';
import type { EventMember } from '#/features/events/event';
import { AvatarR } from '#/ui/avatars/AvatarR';

export const avatarDe = ({ id, username, avatarUrl }: EventMember, taille: number, style?: StyleProp<ViewStyle>) => (
  <AvatarR
    identifiant={id}
    photoUrl={getOptimizedAvatarUrl(avatarUrl, taille)}
    pseudo={username}
    style={style}
    taille={taille}
  />
);
