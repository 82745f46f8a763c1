import { StyleSheet, View } from 'react-native';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';

const AVATAR = 40;

const Publication = () => (
  <View aria-hidden style={styles.publication}>
    <View style={styles.auteur}>
      <SqueletteV2 hauteur={AVATAR} largeur={AVATAR} rayon={RAYONS_V2.rond} />
      <View style={styles.nom}>
        <SqueletteV2 hauteur={14} largeur="45%" rayon={RAYONS_V2.pastille} />
        <SqueletteV2 hauteur={12} largeur="30%" rayon={RAYONS_V2.pastille} />
      </View>
    </View>
    <SqueletteV2 hauteur={14} largeur="90%" rayon={RAYONS_V2.pastille} />
    <SqueletteV2 hauteur={64} />
  </View>
);

/** The shape of the first posts while they load. */
export function SquelettePublicationsV2({ libelle }: { libelle?: string }) {
  return (
    <EnChargement accessibilityLabel={libelle} style={styles.liste}>
      <Publication />
      <Publication />
    </EnChargement>
  );
}

const styles = StyleSheet.create({
  liste: { gap: MESURES_V2.sectionsDenses, paddingHorizontal: ESPACES_V2.l, paddingTop: ESPACES_V2.lx },
  publication: { gap: ESPACES_V2.ml },
  auteur: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml },
  nom: { flex: 1, gap: ESPACES_V2.s },
});
