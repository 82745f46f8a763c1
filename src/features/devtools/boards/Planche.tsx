import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { radiusV2 } from '#/design/palette/radiusV2';
import { useV2Palette } from '#/design/theme/useTheme';
import { spacing } from '#/design/tokens/spacing';
import { Caption } from '#/features/devtools/DevPage';
import { Text } from '#/ui/text/Text';

/** A filled box with its content in the middle: nearly every sample is one. */
export const Shape = ({ fill, children, ...size }: ViewStyle & { fill?: string; children?: ReactNode }) => (
  <View style={[styles.shape, { backgroundColor: fill }, size]}>{children}</View>
);

export const Row = ({ children, ...layout }: ViewStyle & { children: ReactNode }) => (
  <View style={[styles.row, layout]}>{children}</View>
);

export function Badge({ text }: { text: string }) {
  const { accent } = useV2Palette();
  return (
    <Shape borderRadius={radiusV2.pill} fill={accent.fill} minHeight={18} minWidth={18} paddingHorizontal={spacing.xs}>
      <Text color={accent.onFill} variant="badge">
        {text}
      </Text>
    </Shape>
  );
}

interface PlancheProps {
  n: number;
  titre: string;
  note?: string | undefined;
  children: ReactNode;
}

export function Planche({ n, titre, note, children }: PlancheProps) {
  const { surface } = useV2Palette();
  return (
    <View style={styles.board}>
      <Row>
        <Badge text={String(n)} />
        <Text accessibilityRole="header" variant="h3">
          {titre}
        </Text>
      </Row>
      {note ? <Caption text={note} /> : null}
      <View style={[styles.card, { backgroundColor: surface }]}>{children}</View>
    </View>
  );
}

export function Swatch({ label, value }: { label: string; value: string }) {
  const { text, separator } = useV2Palette();
  return (
    <Row width="47%">
      <Shape
        borderColor={separator}
        borderRadius={radiusV2.controlSm}
        borderWidth={1}
        fill={value}
        height={32}
        width={32}
      />
      <View style={styles.words}>
        <Text color={text.primary} variant="captionSmall">
          {label}
        </Text>
        <Text color={text.tertiary} variant="captionSmall">
          {value}
        </Text>
      </View>
    </Row>
  );
}

const styles = StyleSheet.create({
  shape: { alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  board: { gap: spacing.sm, marginTop: spacing.base },
  card: { gap: spacing.sm, padding: spacing.md, borderRadius: radiusV2.group },
  words: { flex: 1 },
});
