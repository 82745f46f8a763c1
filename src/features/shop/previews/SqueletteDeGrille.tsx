import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';

/** A page of cards while it loads: a title, then a row of two for each height. */
export function SqueletteDeGrille({ hauteurs, testID }: { hauteurs: readonly number[]; testID: string }) {
  const { t } = useTranslation();
  return (
    <View
      accessibilityLabel={t('common.loading')}
      accessibilityRole="progressbar"
      accessible
      aria-busy
      style={styles.page}
      testID={testID}
    >
      <SqueletteV2 hauteur={20} largeur="40%" />
      {hauteurs.map((hauteur, rang) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a row is its place.
        <View key={rang} style={styles.rangee}>
          <SqueletteV2 hauteur={hauteur} largeur="auto" style={styles.moitie} />
          <SqueletteV2 hauteur={hauteur} largeur="auto" style={styles.moitie} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: ESPACES_V2.l, padding: MESURES_V2.marge, overflow: 'hidden' },
  rangee: { flexDirection: 'row', gap: ESPACES_V2.m },
  moitie: { flex: 1 },
});
