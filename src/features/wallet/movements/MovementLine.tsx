import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';
import { iconOfMovement } from './movement';

interface MovementLineProps {
  type: string;
  title: string;
  subtitle: string;
  subtitleLines: number;
  amount: string;
  when: string;
  tone: 'won' | 'plain' | 'quiet';
  label: string;
  hint?: string;
  onPress: () => void;
  testIDs: { row: string; amount: string; end?: string };
}

const INKS = { won: 'vertTexte', plain: 'texte', quiet: 'texteSecondaire' } as const;
export const MOVEMENT_TILE = 40;

/** How a movement is drawn in a list. */
export function MovementLine(props: MovementLineProps) {
  const { type, title, subtitle, subtitleLines, amount, when, tone, label, hint, onPress, testIDs } = props;
  const p = useRefonteV2();
  const isStacked = useTexteTresGrand();
  const isWon = tone === 'won';
  const end = (
    <View style={isStacked ? styles.below : styles.end} testID={testIDs.end}>
      <TexteV2
        couleur={p[INKS[tone]]}
        numberOfLines={1}
        style={styles.figures}
        testID={testIDs.amount}
        typo="titreCarte"
      >
        {amount}
      </TexteV2>
      <TexteV2 couleur={p.texteTertiaire} typo="meta">
        {when}
      </TexteV2>
    </View>
  );
  return (
    <Touchable
      accessibilityHint={hint}
      accessibilityLabel={label}
      flat
      noScale
      onPress={onPress}
      style={[movementRow, isStacked && styles.stacked]}
      testID={testIDs.row}
    >
      <View style={[styles.tile, { backgroundColor: isWon ? p.selection : p.carte }]}>
        <Icon color={isWon ? p.vertTexte : p.texte} name={iconOfMovement(type)} size={19} />
      </View>
      <View style={styles.texts}>
        <TexteV2 numberOfLines={isStacked ? undefined : 1} typo="titreCarte">
          {title}
        </TexteV2>
        {subtitle ? (
          <TexteV2 couleur={p.texteTertiaire} numberOfLines={isStacked ? undefined : subtitleLines} typo="meta">
            {subtitle}
          </TexteV2>
        ) : null}
        {isStacked ? end : null}
      </View>
      {isStacked ? null : end}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.l,
    minHeight: 60,
    paddingVertical: ESPACES_V2.m,
    paddingHorizontal: MESURES_V2.marge,
  },
  stacked: { alignItems: 'flex-start' },
  tile: {
    width: MOVEMENT_TILE,
    height: MOVEMENT_TILE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RAYONS_V2.puce,
    borderCurve: 'continuous',
  },
  texts: { flex: 1, gap: ESPACES_V2.micro },
  end: { flexShrink: 0, alignItems: 'flex-end', gap: ESPACES_V2.micro },
  below: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: ESPACES_V2.m,
  },
  figures: { fontVariant: ['tabular-nums'] },
});

export const movementRow = styles.row;
