import { StyleSheet } from 'react-native';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';

/** The shape of a bet that isn't known yet. */
export function SqueletteDuPari() {
  return (
    <EnChargement style={styles.page}>
      <SqueletteV2 hauteur={232} rayon={RAYONS_V2.bloc} />
      <SqueletteV2 hauteur={20} largeur={96} rayon={RAYONS_V2.pastille} style={styles.titre} />
      <SqueletteV2 hauteur={168} rayon={RAYONS_V2.bloc} />
    </EnChargement>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: MESURES_V2.marge, paddingTop: ESPACES_V2.m, gap: ESPACES_V2.ml },
  titre: { marginTop: ESPACES_V2.l },
});
