import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2 } from '#/design/tokens/layout';
import { PointsDeConduite } from '#/ui/controls/PointsDeConduite';
import { TexteV2 } from '#/ui/text/TexteV2';

interface LigneRegistreProgressionProps {
  libelle: string;
  valeur: string;
  /** For a gain. */
  or?: boolean;
  premiere?: boolean;
}

export function LigneRegistreProgression({
  libelle,
  valeur,
  or = false,
  premiere = true,
}: LigneRegistreProgressionProps) {
  const { t } = useTranslation();
  const set = useRefonteV2();
  return (
    <View
      accessibilityLabel={t('refonte.pari.optionA11y', { libelle, valeur })}
      accessible
      style={[styles.row, !premiere && styles.following]}
    >
      <TexteV2 couleur={set.texteSecondaire} style={styles.label} typo="corpsSerre">
        {libelle}
      </TexteV2>
      <PointsDeConduite largeurMin={ESPACES_V2.l} />
      <TexteV2 align="right" couleur={or ? set.or : set.texte} style={styles.value} typo="corpsSerreGras">
        {valeur}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    // The dots lead from the last line of a label that wraps.
    alignItems: 'flex-end',
    gap: ESPACES_V2.m,
    paddingVertical: COMPOSANTS_V2.registre.rembourrage,
  },
  following: { paddingTop: ESPACES_V2.micro },
  label: { flexShrink: 1 },
  value: { flexShrink: 0, maxWidth: '55%' },
});
