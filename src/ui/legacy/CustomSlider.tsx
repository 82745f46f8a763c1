import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { radiusV2 } from '#/design/palette/radiusV2';
import { useColors } from '#/design/theme/useTheme';
import { borderRadius, spacing } from '#/design/tokens/spacing';
import { stepOnArrows } from '#/ui/controls/stepOnArrows';
import { Icon } from '#/ui/icon/Icon';
import { TouchableOpacity } from '#/ui/touch/TouchableOpacity';
import { augmenter, diminuer, placeSurLaPiste } from './pasDuCurseur';

interface CustomSliderProps {
  value: number;
  minimumValue: number;
  maximumValue: number;
  step: number;
  onValueChange: (value: number) => void;
  /** What the value is, for screen readers. */
  libelleValeur?: string | undefined;
  formatVocal?: ((value: number) => string) | undefined;
  accentColor?: string | undefined;
  trackColor?: string | undefined;
}

interface BoutonDePasProps {
  icone: string;
  libelle: string;
  encre: string;
  auBout: boolean;
  onPress: () => void;
}

function BoutonDePas({ icone, libelle, encre, auBout, onPress }: BoutonDePasProps) {
  const { surfaces, text } = useColors();
  return (
    <TouchableOpacity
      accessibilityLabel={libelle}
      accessibilityRole="button"
      accessibilityState={{ disabled: auBout }}
      activeOpacity={0.6}
      countsTaps
      disabled={auBout}
      onPress={onPress}
      style={styles.cible}
    >
      <View style={[styles.bouton, { backgroundColor: surfaces.subtle }, auBout && styles.eteint]}>
        <Icon color={auBout ? text.disabled : encre} name={icone} size={20} />
      </View>
    </TouchableOpacity>
  );
}

const ACTIONS = [{ name: 'increment' }, { name: 'decrement' }];

/** A number between two bounds, changed one step at a time. The track only shows it. */
export function CustomSlider({
  value,
  minimumValue,
  maximumValue,
  step,
  onValueChange,
  libelleValeur,
  formatVocal = String,
  accentColor,
  trackColor,
}: CustomSliderProps) {
  const { brand, role } = useColors();
  const { t } = useTranslation();
  const accent = accentColor ?? role.matchingText;
  const bornes = { minimum: minimumValue, maximum: maximumValue };
  const place = `${placeSurLaPiste(value, bornes)}%` as const;

  const moins = () => onValueChange(diminuer(value, step, bornes));
  const plus = () => onValueChange(augmenter(value, step, bornes));
  const agir = (action: string) => {
    if (action === 'increment') plus();
    if (action === 'decrement') moins();
  };

  return (
    <View style={styles.rangee}>
      <BoutonDePas
        auBout={value <= minimumValue}
        encre={accent}
        icone="remove"
        libelle={libelleValeur ? t('common.decreaseX', { quoi: libelleValeur }) : t('common.decrease')}
        onPress={moins}
      />
      <View
        accessibilityActions={ACTIONS}
        accessibilityLabel={libelleValeur}
        accessibilityRole="adjustable"
        accessible
        aria-valuemax={maximumValue}
        aria-valuemin={minimumValue}
        aria-valuenow={value}
        aria-valuetext={formatVocal(value)}
        onAccessibilityAction={({ nativeEvent }) => agir(nativeEvent.actionName)}
        onKeyDown={stepOnArrows((way) => (way > 0 ? plus() : moins()))}
        style={[styles.piste, { backgroundColor: trackColor ?? brand.elevated }]}
        tabIndex={0}
      >
        <View style={[styles.plein, { width: place, backgroundColor: accent }]} />
        <View style={[styles.curseur, { left: place, backgroundColor: accent }]} />
      </View>
      <BoutonDePas
        auBout={value >= maximumValue}
        encre={accent}
        icone="add"
        libelle={libelleValeur ? t('common.increaseX', { quoi: libelleValeur }) : t('common.increase')}
        onPress={plus}
      />
    </View>
  );
}

export default CustomSlider;

const BOUTON = 36;
const CURSEUR = 18;

const styles = StyleSheet.create({
  rangee: { flexDirection: 'row', alignItems: 'center', height: 40, gap: spacing.md },
  cible: { width: 44, height: 44, margin: -4, alignItems: 'center', justifyContent: 'center' },
  bouton: {
    width: BOUTON,
    height: BOUTON,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: borderRadius.lg,
    borderCurve: 'continuous',
  },
  eteint: { opacity: 0.4 },
  piste: { flex: 1, height: 6, justifyContent: 'center', borderRadius: radiusV2.track, borderCurve: 'continuous' },
  plein: { height: '100%', borderRadius: radiusV2.track, borderCurve: 'continuous' },
  curseur: {
    position: 'absolute',
    width: CURSEUR,
    height: CURSEUR,
    marginLeft: -CURSEUR / 2,
    borderRadius: borderRadius.sm,
    borderCurve: 'continuous',
  },
});
