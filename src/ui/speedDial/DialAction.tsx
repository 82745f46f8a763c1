/*
 * Draws one action of the speed dial as a single pressable row, label first and disc last. It has
 * two looks: with a palette the colours and sizes are the V2 ones, without it they come from the
 * theme. Pressing hands the whole item to the caller and does not run the item's own onPress here.
 */
import { StyleSheet, View } from 'react-native';
import { useColors, useObsidienne } from '#/design/theme/useTheme';
import type { RefonteV2Colors } from '#/design/tokens/colorSets';
import { HAUTEURS_V2 } from '#/design/tokens/layout';
import { borderRadius, spacing } from '#/design/tokens/spacing';
import { contour } from '#/design/tokens/surfaceStyles';
import { Icon } from '#/ui/icon/Icon';
import { SignaturePressable } from '#/ui/motion/SignaturePressable';
import { Text } from '#/ui/text/Text';
import { TexteV2 } from '#/ui/text/TexteV2';
import { aplatDuTheme, disqueV2 } from './couleursDuDial';

export interface SpeedDialItem {
  /**
   * Must be unique within a dial: it serves as the key in the list and as the end of the test IDs.
   */
  id: string;
  label: string;
  icon: string;
  onPress: () => void;
  showDot?: boolean;
}

interface DialActionProps {
  action: SpeedDialItem;
  onActionPress: (action: SpeedDialItem) => void;
  /** Left out, the colours are those of the theme. */
  palette?: RefonteV2Colors | undefined;
}

/** One action: what it does, then its disc. */
export function DialAction({ action, onActionPress, palette }: DialActionProps) {
  const colors = useColors();
  const { v2 } = useObsidienne();
  const { id, label, icon, showDot } = action;
  // With a palette the label and the disc share this background. Without one it colours only the
  // disc, and the label takes the elevated brand colour.
  const { fond, encre, point } = palette ? disqueV2(palette) : aplatDuTheme(colors);
  // Only the theme's look gets an outline. With a palette this is false, which a React Native
  // style list skips.
  const cerne = !palette && contour(v2.separator);
  return (
    <SignaturePressable
      accessibilityLabel={label}
      onPress={() => onActionPress(action)}
      style={[styles.action, palette && styles.actionV2]}
      testID={`speed-dial-action-${id}`}
    >
      <View
        style={[
          palette ? styles.libelleV2 : styles.libelle,
          { backgroundColor: palette ? fond : colors.brand.elevated },
          cerne,
        ]}
        testID={`speed-dial-libelle-${id}`}
      >
        {palette ? (
          <TexteV2 couleur={palette.texte} numberOfLines={1} typo="corpsFort">
            {label}
          </TexteV2>
        ) : (
          <Text color={colors.text.main} variant="label">
            {label}
          </Text>
        )}
      </View>
      <View style={styles.boite}>
        <View
          style={[palette ? styles.disqueV2 : styles.disque, { backgroundColor: fond }, cerne]}
          testID={`speed-dial-disque-${id}`}
        >
          <Icon color={encre} name={icon} size={20} />
          {showDot ? <View style={[styles.point, { backgroundColor: point }]} /> : null}
        </View>
      </View>
    </SignaturePressable>
  );
}

/**
 * Half the side as radius makes a circle: a side of 40 gives 20. The const assertion keeps words
 * such as 'center' as literal types, which the style types ask for.
 */
const rond = (cote: number) =>
  ({ width: cote, height: cote, borderRadius: cote / 2, alignItems: 'center', justifyContent: 'center' }) as const;

/**
 * The box around the disc is 44 wide in both looks, so its centre lies 22 from the right end of
 * the row, right above the centre of the button. The V2 disc is 48 wide, and its margin of -2 on
 * each side makes it count as 48 - 4 = 44. Another box width would need another RETRAIT in the
 * window.
 */
const styles = StyleSheet.create({
  action: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  actionV2: { gap: 10 },
  libelle: {
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    borderRadius: borderRadius.xl,
    borderCurve: 'continuous',
  },
  libelleV2: {
    height: HAUTEURS_V2.bouton,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: HAUTEURS_V2.bouton / 2,
  },
  boite: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  disque: rond(40),
  disqueV2: { ...rond(48), margin: -2 },
  point: {
    position: 'absolute',
    top: spacing.xs,
    right: spacing.xs,
    width: 8,
    height: 8,
    borderRadius: borderRadius.sm,
  },
});
