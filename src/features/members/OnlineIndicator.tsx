import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ANNEAU_PRESENCE, POINT_PRESENCE } from './metrics';

interface Props {
  isOnline: boolean | null | undefined;
  /** What the avatar stands on, if not the page. */
  fond?: string | undefined;
  taille?: number;
  style?: StyleProp<ViewStyle>;
}

export function OnlineIndicator({ isOnline, fond, taille = POINT_PRESENCE, style }: Props) {
  const { page, vertTexte } = useRefonteV2();
  if (isOnline !== true) return null;
  const ring = { padding: ANNEAU_PRESENCE, borderRadius: taille, backgroundColor: fond ?? page };
  return (
    <View aria-hidden style={[ring, style]} testID="point-presence">
      <View style={{ width: taille, height: taille, borderRadius: taille / 2, backgroundColor: vertTexte }} />
    </View>
  );
}
