import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { ONBOARDING_GAUGE_TOTAL } from '#/features/onboarding/corridor/steps';
import { Icon } from '#/ui/icon/Icon';
import { Touchable } from '#/ui/touch/Touchable';

interface EnTeteProps {
  /** How far the newcomer is. Without it there is no gauge. */
  etape?: number;
  total?: number;
  onRetour?: () => void;
}

export const EnTeteCouloir = ({ etape, total = ONBOARDING_GAUGE_TOTAL, onRetour }: EnTeteProps) => (
  <View style={styles.rangee}>
    {onRetour ? <Retour onPress={onRetour} /> : <View style={styles.cale} />}
    {etape === undefined ? null : <Jauge etape={etape} total={total} />}
  </View>
);

function Retour({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  const { texte } = useRefonteV2();
  return (
    <Touchable
      accessibilityLabel={t('common.back')}
      noScale
      onPress={onPress}
      style={styles.retour}
      testID="onboarding-back"
    >
      <Icon color={texte} name="chevron-back" size={22} />
    </Touchable>
  );
}

function Jauge({ etape, total }: { etape: number; total: number }) {
  const { t } = useTranslation();
  const { texte, piste } = useRefonteV2();
  return (
    <View
      accessibilityLabel={t('onboarding.stepOf', { step: etape, total })}
      accessibilityRole="progressbar"
      accessibilityValue={{ min: 0, max: total, now: etape }}
      accessible
      aria-valuemax={total}
      aria-valuemin={0}
      aria-valuenow={etape}
      style={styles.jauge}
      testID="couloir-jauge"
    >
      {Array.from({ length: total }, (_, cran) => (
        // Notches are told apart by their place alone.
        // biome-ignore lint/suspicious/noArrayIndexKey: see above.
        <View key={cran} style={[styles.cran, { backgroundColor: cran < etape ? texte : piste }]} />
      ))}
    </View>
  );
}

const CRAN = { hauteur: 4, ecart: 4 };

const styles = StyleSheet.create({
  rangee: { flexDirection: 'row', alignItems: 'center', height: MESURES_V2.entete, paddingRight: MESURES_V2.marge },
  cale: { width: ESPACES_V2.ml },
  retour: {
    width: MESURES_V2.boutonEntete,
    height: MESURES_V2.boutonEntete,
    alignItems: 'center',
    justifyContent: 'center',
  },
  jauge: { flex: 1, flexDirection: 'row', gap: CRAN.ecart },
  cran: { flex: 1, height: CRAN.hauteur, borderRadius: CRAN.hauteur / 2 },
});
