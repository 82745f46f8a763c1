import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useKeyboardState } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { radiusV2 } from '#/design/palette/radiusV2';
import { useV2Palette } from '#/design/theme/useTheme';
import { fontFamily } from '#/design/tokens/fonts';
import { MESURES_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { Touchable } from '#/ui/touch/Touchable';
import { panel } from './panel';
import { Prose } from './RoleText';

export function EnteteFlux({ titre, onBack, labelRetour }: { titre: string; onBack: () => void; labelRetour: string }) {
  return (
    <View style={styles.header}>
      <Touchable
        accessibilityLabel={labelRetour}
        hitSlop={8}
        onPress={onBack}
        style={[styles.back, panel.centred]}
        testID="flux-retour"
      >
        <Icon name="chevron-back" size={22} />
      </Touchable>
      <Prose accessibilityRole="header" numberOfLines={1} style={panel.fill} typo="subPageTitle">
        {titre}
      </Prose>
    </View>
  );
}

export function BarreAction({ children }: { children: ReactNode }) {
  const { canvas } = useV2Palette();
  const { bottom } = useSafeAreaInsets();
  const isTyping = useKeyboardState((state) => state.isVisible);
  return <View style={[styles.bar, { backgroundColor: canvas, marginBottom: isTyping ? 0 : bottom }]}>{children}</View>;
}

interface BoutonFluxProps {
  label: string;
  onPress?: () => void;
  disponible?: boolean;
  testID?: string;
}

export function BoutonFlux({ label, onPress, disponible = true, testID }: BoutonFluxProps) {
  const { accent, elevatedOnCanvas, text } = useV2Palette();
  const look = [styles.button, { backgroundColor: disponible ? accent.fill : elevatedOnCanvas }];
  const words = (
    <Prose
      adjustsFontSizeToFit
      color={disponible ? accent.onFill : text.tertiary}
      numberOfLines={1}
      style={styles.bold}
      typo="pushedTitle"
    >
      {label}
    </Prose>
  );
  return disponible && onPress ? (
    <Touchable activeOpacity={0.85} onPress={onPress} style={look} testID={testID}>
      {words}
    </Touchable>
  ) : (
    <View style={look} testID={testID}>
      {words}
    </View>
  );
}

export function RadioFlux({ choisi }: { choisi: boolean }) {
  const { accent, gauge } = useV2Palette();
  const look = choisi ? { backgroundColor: accent.fill } : { borderWidth: 1.5, borderColor: gauge.trackStrong };
  return (
    <View style={[styles.radio, panel.centred, look]}>
      {choisi ? <Icon color={accent.onFill} name="checkmark" size={13} weight="bold" /> : null}
    </View>
  );
}

interface ChoiceRowProps {
  label: string;
  isFirst: boolean;
  isChosen: boolean;
  disabled?: boolean;
  /** Of the chosen row. */
  tint?: string;
  onPress: () => void;
  testID: string;
  children: ReactNode;
}

/** One row of a group of which one is chosen. */
export function ChoiceRow({
  label,
  isFirst,
  isChosen,
  disabled = false,
  tint,
  onPress,
  testID,
  children,
}: ChoiceRowProps) {
  const { surfaceElevated } = useV2Palette();
  return (
    <Touchable
      accessibilityLabel={label}
      accessibilityRole="radio"
      accessibilityState={{ selected: isChosen, checked: isChosen, disabled }}
      disabled={disabled}
      noScale
      onPress={onPress}
      style={[
        styles.choice,
        !isFirst && { borderTopWidth: 1, borderTopColor: surfaceElevated },
        isChosen && { backgroundColor: tint },
      ]}
      testID={testID}
    >
      {children}
      <RadioFlux choisi={isChosen} />
    </Touchable>
  );
}

export function ChoiceGroup({ title, children }: { title?: string; children: ReactNode }) {
  const { surface } = useV2Palette();
  return (
    <View style={styles.titled}>
      {title ? (
        <Prose accessibilityRole="header" ink="tertiary" style={panel.inset} typo="secondaryStrong">
          {title}
        </Prose>
      ) : null}
      <View accessibilityRole="radiogroup" style={[panel.card, styles.group, { backgroundColor: surface }]}>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: MESURES_V2.entete, paddingHorizontal: 8 },
  back: { width: 40, height: 40 },
  bar: { paddingVertical: 12, paddingHorizontal: MESURES_V2.marge },
  button: {
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingVertical: 6,
    borderRadius: radiusV2.action,
    borderCurve: 'continuous',
  },
  bold: { fontFamily: fontFamily.bold },
  radio: { width: 22, height: 22, borderRadius: 11 },
  titled: { gap: 8 },
  group: { overflow: 'hidden' },
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 62,
    paddingHorizontal: 14,
    paddingVertical: 10,
  },
});

export const flowButton = styles.button;
