import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';

interface FilEtapesProps {
  total: number;
  faites: number;
  libelles?: readonly (string | undefined)[];
}

/** How far a road of a few steps has been walked. */
export function FilEtapes({ total, faites, libelles }: FilEtapesProps) {
  const { t } = useTranslation();
  const { texte, texteTertiaire, piste } = useRefonteV2();
  return (
    <View
      accessibilityLabel={t('controls.steps')}
      accessibilityRole="progressbar"
      accessible
      aria-valuemax={total}
      aria-valuemin={0}
      aria-valuenow={faites}
      style={styles.fil}
    >
      {Array.from({ length: total }, (_, index) => {
        const faite = index < faites;
        const libelle = libelles?.[index];
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: a step is its place.
          <View key={index} style={styles.etape}>
            <View style={[styles.trait, { backgroundColor: faite ? texte : piste }]} />
            {libelle ? (
              <TexteV2 couleur={faite ? texte : texteTertiaire} numberOfLines={1} typo="libelle">
                {libelle}
              </TexteV2>
            ) : null}
          </View>
        );
      })}
    </View>
  );
}

const { ecart, trait } = COMPOSANTS_V2.filEtapes;

const styles = StyleSheet.create({
  fil: { flexDirection: 'row', gap: ecart },
  etape: { flex: 1, gap: ESPACES_V2.s },
  trait: { height: trait, borderRadius: trait / 2 },
});
