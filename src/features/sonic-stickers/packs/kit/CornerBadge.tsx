import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';

interface CornerBadgeProps {
  sign: keyof typeof SIGNS;
  inset?: number;
  testID?: string;
}

const SIGNS = { play: { size: 10, weight: 'fill' }, add: { size: 12, weight: 'bold' } } as const;

/** In the corner of a sticker's tile: what a tap on the tile does. */
export function CornerBadge({ sign, inset = ESPACES_V2.s, testID }: CornerBadgeProps) {
  const { encre, surEncre } = useRefonteV2();
  return (
    <View style={[styles.badge, { backgroundColor: encre, right: inset, bottom: inset }]} testID={testID}>
      <Icon color={surEncre} name={sign} {...SIGNS[sign]} />
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 11,
    pointerEvents: 'none',
  },
});
