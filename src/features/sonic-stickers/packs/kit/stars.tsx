import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { countLabel, noteDuPack } from '#/features/sonic-stickers/packs/packLabels';
import { stepOnArrows } from '#/ui/controls/stepOnArrows';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

const POSITIONS = [1, 2, 3, 4, 5];
const BEST = 5;

function Star({ on }: { on: boolean }) {
  const { texte, texteTertiaire } = useRefonteV2();
  return <Icon active={on} color={on ? texte : texteTertiaire} name="star" size={16} />;
}

/** The average of all ratings. */
export function EtoilesPackV2({ moyenne = 0, nombre }: { moyenne?: number; nombre: number }) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  const label =
    moyenne > 0
      ? `${noteDuPack(moyenne)} · ${countLabel(t, 'sonic.packs.ratingCount', nombre)}`
      : t('sonic.packs.noRatings');
  return (
    <View accessibilityLabel={label} accessibilityRole="image" accessible style={styles.average} testID="pack-moyenne">
      <View style={styles.stars}>
        {POSITIONS.map((position) => (
          <Star key={position} on={position <= Math.round(moyenne)} />
        ))}
      </View>
      <TexteV2 couleur={texteTertiaire} typo="meta">
        {label}
      </TexteV2>
    </View>
  );
}

const ADJUSTMENTS = [{ name: 'increment' }, { name: 'decrement' }];

/** The member's own rating. It can be changed, never cleared. */
export function NoteSaisiePackV2({ maNote, onNoter }: { maNote?: number | null; onNoter: (rating: number) => void }) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  const current = Math.round(maNote ?? 0);
  const adjust = (step: number) => {
    if (POSITIONS.includes(current + step)) onNoter(current + step);
  };
  return (
    <View
      accessibilityActions={ADJUSTMENTS}
      accessibilityLabel={t('sonic.packs.maNote')}
      accessibilityRole="adjustable"
      accessible
      aria-valuemax={BEST}
      aria-valuemin={0}
      aria-valuenow={current}
      aria-valuetext={t('sonic.packs.noteSurCinq', { n: current })}
      onAccessibilityAction={({ nativeEvent }) => adjust(nativeEvent.actionName === 'increment' ? 1 : -1)}
      onKeyDown={stepOnArrows(adjust)}
      style={styles.own}
      tabIndex={0}
      testID="pack-ma-note"
    >
      <TexteV2 couleur={texteTertiaire} typo="meta">
        {t('sonic.packs.maNote')}
      </TexteV2>
      <View aria-hidden style={styles.choices} testID="pack-ma-note-etoiles">
        {POSITIONS.map((position) => (
          <Touchable
            accessibilityRole="none"
            horsTabulation
            key={position}
            noScale
            onPress={() => onNoter(position)}
            style={styles.choice}
            testID={`pack-etoile-${position}`}
          >
            <Star on={position <= current} />
          </Touchable>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  average: { gap: ESPACES_V2.xs },
  stars: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  own: { marginTop: ESPACES_V2.s },
  // The first star lines up with the caption, not its touch box.
  choices: { flexDirection: 'row', marginLeft: -8 },
  choice: { width: 32, height: MESURES_V2.cible, alignItems: 'center', justifyContent: 'center' },
});
