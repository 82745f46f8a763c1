import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { SUR_IMAGE_V2 } from '#/design/tokens/colors';
import { RAYONS_V2 } from '#/design/tokens/layout';
import { Text } from '#/ui/text/Text';

interface EmojiStickerProps {
  emoji: string;
  size: number;
  textStyle: StyleProp<TextStyle>;
  /** Where it is stuck. */
  style: StyleProp<ViewStyle>;
}

export const EmojiSticker = ({ emoji, size, textStyle, style }: EmojiStickerProps) => (
  <View aria-hidden style={[styles.disc, { width: size, height: size }, style]} testID="carte-pari-emoji">
    <Text style={textStyle}>{emoji}</Text>
  </View>
);

const styles = StyleSheet.create({
  disc: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RAYONS_V2.rond,
    backgroundColor: SUR_IMAGE_V2.texte,
    transform: [{ rotate: '-8deg' }],
    pointerEvents: 'none',
  },
});
