import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';

const barre = { hauteur: 12, rayon: RAYONS_V2.rond };

/** The shape of one event. */
export const RangeeSquelette = () => (
  <View style={styles.rangee}>
    <SqueletteV2 hauteur={40} largeur={56} rayon={RAYONS_V2.bulle} />
    <View style={styles.textes}>
      <SqueletteV2 {...barre} largeur="85%" />
      <SqueletteV2 {...barre} largeur="60%" />
      <SqueletteV2 {...barre} hauteur={10} largeur="40%" />
    </View>
    <SqueletteV2 {...barre} hauteur={14} largeur={40} />
  </View>
);

/** The list while it loads. */
export function SqueletteEvenements({ rangees = 7 }: { rangees?: number }) {
  const { filet } = useRefonteV2();
  return (
    <EnChargement>
      <View aria-hidden>
        <View style={styles.compte}>
          <SqueletteV2 {...barre} largeur={120} />
          <SqueletteV2 {...barre} largeur={80} />
        </View>
        {Array.from({ length: rangees }, (_, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the rows are all alike.
          <Fragment key={place}>
            {place > 0 ? <View style={[styles.filet, { backgroundColor: filet }]} /> : null}
            <RangeeSquelette />
          </Fragment>
        ))}
      </View>
    </EnChargement>
  );
}

const COTES = ESPACES_V2.l;

const styles = StyleSheet.create({
  compte: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 40,
    marginHorizontal: ESPACES_V2.lx,
  },
  rangee: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.ml,
    minHeight: 84,
    marginHorizontal: 2 * COTES,
  },
  textes: { flex: 1, gap: ESPACES_V2.m },
  filet: { height: 1, marginHorizontal: 2 * COTES },
});
