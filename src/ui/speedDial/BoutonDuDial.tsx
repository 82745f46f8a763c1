/*
 * Draws the round button of the speed dial, with its plus sign and an optional dot. It holds no
 * state: whether the dial is open, the movement and the colours all come from the caller. The
 * window of the dial builds on the size and the distances exported here to place its column.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useTheme } from '#/design/theme/useTheme';
import { borderRadius, spacing, tabBarClearance } from '#/design/tokens/spacing';
import { Icon } from '#/ui/icon/Icon';
import { SignaturePressable } from '#/ui/motion/SignaturePressable';
import type { CouleursDuDial } from './couleursDuDial';

/** The side of the button, for lists that leave room under it. */
export const FAB_SIZE = 56;

export type StyleAnime = ComponentProps<typeof Animated.View>['style'];

interface BoutonDuDialProps {
  couleurs: CouleursDuDial['bouton'];
  /**
   * Only tells a screen reader whether the dial is open; the turn of the icon comes separately,
   * through rotation.
   */
  deploye: boolean;
  /** Follows the tab bar. */
  decalage: StyleAnime;
  /**
   * Goes on a view around the icon alone, so the dot keeps its corner while the plus sign turns.
   */
  rotation: StyleAnime;
  point: boolean;
  accessibilityLabel?: string | undefined;
  onPress: () => void;
  testID: string;
  /** Neither seen nor touched while its copy stands over the veil. */
  efface?: boolean;
}

export function BoutonDuDial(props: BoutonDuDialProps) {
  const { couleurs, deploye, decalage, rotation, point, accessibilityLabel, onPress, testID, efface = false } = props;
  const { colors, isDark } = useTheme();
  return (
    <Animated.View style={[styles.place, efface && styles.efface, decalage]}>
      <SignaturePressable
        accessibilityLabel={accessibilityLabel}
        aria-expanded={deploye}
        onPress={onPress}
        style={[
          styles.rond,
          { backgroundColor: couleurs.fond },
          !isDark && [styles.ombre, { shadowColor: colors.text.main }],
        ]}
        testID={testID}
      >
        <Animated.View style={rotation}>
          <Icon color={couleurs.encre} name="add" size={28} />
        </Animated.View>
        {point ? <View style={[styles.point, { backgroundColor: couleurs.point }]} /> : null}
      </SignaturePressable>
    </Animated.View>
  );
}

/**
 * Distances from the right and bottom edges to the button. The window counts from the same two, so
 * its column moves along when they change.
 */
export const DROITE = spacing.base;
export const BAS = tabBarClearance.standard + spacing.md;

/**
 * The zIndex of 13 lies above the 12 of the veil in the window. A button made invisible stays
 * mounted in its place but must also refuse touches, since opacity alone would leave it pressable.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', right: DROITE, bottom: BAS, zIndex: 13 },
  efface: { opacity: 0, pointerEvents: 'none' },
  rond: {
    width: FAB_SIZE,
    height: FAB_SIZE,
    borderRadius: FAB_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  ombre: { shadowOpacity: 0.18, shadowRadius: 8, shadowOffset: { width: 0, height: 3 }, elevation: 6 },
  point: {
    position: 'absolute',
    top: spacing.sm,
    right: spacing.sm,
    width: 8,
    height: 8,
    borderRadius: borderRadius.sm,
  },
});
