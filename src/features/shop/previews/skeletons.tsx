import { StyleSheet, View } from 'react-native';
import { ESPACES_V2, HAUTEURS_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';

const HAUTEUR_DE_CARTE = 228;

const Paire = ({ hauteur }: { hauteur: number }) => (
  <View style={styles.rangee}>
    <SqueletteV2 hauteur={hauteur} largeur="auto" style={styles.moitie} />
    <SqueletteV2 hauteur={hauteur} largeur="auto" style={styles.moitie} />
  </View>
);

/** The featured item and the collection's row. */
export const SqueletteDeLaUne = () => (
  <View style={styles.une}>
    <SqueletteV2 hauteur={334} />
    <SqueletteV2 hauteur={84} />
  </View>
);

/** The filters, the featured item, the collection's row and the first shelf. */
export const SqueletteDeBoutique = () => (
  <EnChargement style={[styles.page, styles.boutique]} testID="boutique-attente">
    <View style={styles.rangee}>
      {[56, 124, 84, 104].map((largeur) => (
        <SqueletteV2 hauteur={HAUTEURS_V2.puce} key={largeur} largeur={largeur} rayon={RAYONS_V2.puce} />
      ))}
    </View>
    <SqueletteDeLaUne />
    <SqueletteV2 hauteur={20} largeur="40%" style={styles.titre} />
    <Paire hauteur={HAUTEUR_DE_CARTE} />
  </EnChargement>
);

/** The shelf of the packs. */
export const SqueletteDesPacks = () => (
  <EnChargement style={styles.rayon} testID="boutique-packs-attente">
    <SqueletteV2 hauteur={20} largeur="40%" />
    <Paire hauteur={HAUTEUR_DE_CARTE} />
  </EnChargement>
);

/** A title, the four slots and the first items. */
export const SqueletteDeCollection = () => (
  <EnChargement style={styles.page} testID="collection-attente">
    <SqueletteV2 hauteur={20} largeur="40%" />
    <Paire hauteur={130} />
    <Paire hauteur={130} />
    <Paire hauteur={HAUTEUR_DE_CARTE} />
  </EnChargement>
);

const styles = StyleSheet.create({
  page: { flex: 1, gap: ESPACES_V2.l, padding: MESURES_V2.marge, overflow: 'hidden' },
  boutique: { gap: ESPACES_V2.ml, paddingTop: 0 },
  une: { gap: ESPACES_V2.lx },
  rayon: { gap: ESPACES_V2.ml, marginTop: MESURES_V2.sectionsDenses, marginHorizontal: MESURES_V2.marge },
  titre: { marginTop: ESPACES_V2.lx },
  rangee: { flexDirection: 'row', gap: ESPACES_V2.m },
  moitie: { flex: 1 },
});
