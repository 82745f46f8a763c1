import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';

/** The measures of a row that leads to a pack, and of the card of one's own pack. */
export const PACK_SHAPES = {
  rangee: { padding: 11, cover: 76, radius: 16 },
  carte: { padding: ESPACES_V2.lx, cover: 52, radius: RAYONS_V2.carteListe },
};

export function SqueletteListePackV2({ forme, nombre = 4 }: { forme: keyof typeof PACK_SHAPES; nombre?: number }) {
  const { carte } = useRefonteV2();
  const { padding, cover, radius } = PACK_SHAPES[forme];
  return (
    <EnChargement style={styles.list}>
      {[...Array(nombre).keys()].map((place) => (
        <View key={place} style={[styles.card, { backgroundColor: carte, padding }]} testID={`squelette-${forme}-pack`}>
          <View style={styles.top}>
            <SqueletteV2 hauteur={cover} largeur={cover} rayon={radius} />
            <View style={styles.lines}>
              <SqueletteV2 hauteur={ESPACES_V2.xl} largeur="70%" rayon={RAYONS_V2.pastille} />
              <SqueletteV2 hauteur={ESPACES_V2.l} largeur="45%" rayon={RAYONS_V2.pastille} />
            </View>
          </View>
          {forme === 'rangee' ? null : <SqueletteV2 hauteur={HAUTEURS_V2.bouton} rayon={RAYONS_V2.bouton} />}
        </View>
      ))}
    </EnChargement>
  );
}

const styles = StyleSheet.create({
  list: {
    flex: 1,
    overflow: 'hidden',
    gap: ESPACES_V2.m,
    paddingHorizontal: MESURES_V2.marge,
    paddingTop: ESPACES_V2.l,
  },
  card: { gap: ESPACES_V2.l, borderRadius: RAYONS_V2.groupe, borderCurve: 'continuous' },
  top: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.l },
  lines: { flex: 1, gap: ESPACES_V2.s },
});
