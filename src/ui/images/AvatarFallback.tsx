/*
 * Draws a disc with one or two letters of a name, in colours looked up by that name. A single
 * diameter sets the disc, its radius and the size of the letters. With a label the disc is
 * announced as an image and its letters are hidden from screen readers; without one the letters
 * remain plain text.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { getAvatarPastel, getInitiale, getInitials } from '#/design/images/memberColors';
import { fontFamily } from '#/design/tokens/fonts';
import { Text } from '#/ui/text/Text';

interface AvatarFallbackProps {
  name?: string | null;
  size?: number;
  style?: StyleProp<ViewStyle>;
  /**
   * Applied after the computed font sizes, so it can replace them.
   */
  textStyle?: StyleProp<TextStyle>;
  lettres?: 1 | 2;
  accessibilityLabel?: string;
}

/** A disc with the member's initial, in colours that are always theirs. */
export const AvatarFallback = memo(function AvatarFallback({
  name,
  size,
  style,
  textStyle,
  lettres = 1,
  accessibilityLabel,
}: AvatarFallbackProps) {
  const { fond, encre } = getAvatarPastel(name ?? '');
  // `flatten` gives `undefined` when there is no style, hence the empty object.
  const { width } = StyleSheet.flatten(style) ?? {};
  // `size` goes first, then a width in the style. One such as `50%` is no number and falls to 40.
  const diameter = size ?? (typeof width === 'number' ? width : 40);
  // A diameter of 50 gives a radius of 25, and letters of 21 on a line of 25.
  const disc = { width: diameter, height: diameter, borderRadius: diameter / 2, backgroundColor: fond };
  return (
    <View
      accessibilityLabel={accessibilityLabel}
      role={accessibilityLabel === undefined ? undefined : 'img'}
      style={[styles.disque, disc, style]}
    >
      <Text
        align="center"
        aria-hidden={accessibilityLabel !== undefined}
        color={encre}
        scalable={false}
        style={[{ fontFamily: fontFamily.semiBold, fontSize: 0.42 * diameter, lineHeight: 0.5 * diameter }, textStyle]}
      >
        {lettres === 2 ? getInitials(name) : getInitiale(name)}
      </Text>
    </View>
  );
});

const styles = StyleSheet.create({ disque: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' } });
