import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';
import { TexteV2 } from '#/ui/text/TexteV2';

const RANGEES = 5;

/** Results that are on their way. */
export function SqueletteRangees({ libelle }: { libelle?: string }) {
  const { texteTertiaire } = useRefonteV2();
  return (
    <EnChargement accessibilityLabel={libelle}>
      {libelle ? (
        <TexteV2 couleur={texteTertiaire} typo="metaFort">
          {libelle}
        </TexteV2>
      ) : null}
      <View aria-hidden>
        {Array.from({ length: RANGEES }, (_, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the rows are all alike.
          <View key={place} style={styles.rangee}>
            <SqueletteV2 hauteur={48} largeur={48} rayon={RAYONS_V2.bouton} />
            <View style={styles.textes}>
              <SqueletteV2 hauteur={14} largeur="80%" rayon={RAYONS_V2.rond} />
              <SqueletteV2 hauteur={12} largeur="50%" rayon={RAYONS_V2.rond} />
            </View>
          </View>
        ))}
      </View>
    </EnChargement>
  );
}

const styles = StyleSheet.create({
  rangee: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml, minHeight: 73 },
  textes: { flex: 1, gap: ESPACES_V2.m },
});
