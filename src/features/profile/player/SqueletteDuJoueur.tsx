import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES, ESPACES_V2, HAUTEURS, HAUTEURS_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { PROFIL_VERRE } from '#/design/tokens/surfaceColors';
import { DISQUE } from '#/features/profile/poster/posterGeometry';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';
import { RetourRondV2 } from './PageEtatProfil';

const Line = ({ largeur, hauteur = 14 }: { largeur: `${number}%`; hauteur?: number }) => (
  <SqueletteV2 hauteur={hauteur} largeur={largeur} rayon={RAYONS_V2.pastille} />
);

const Button = () => <SqueletteV2 hauteur={HAUTEURS_V2.bouton} largeur="48%" rayon={RAYONS_V2.bouton} />;

export function SqueletteDuJoueur({ onRetour }: { onRetour: () => void }) {
  const { carte, page } = useRefonteV2();
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.rest, { backgroundColor: page }]} testID="profil-squelette">
      <EnChargement>
        <View style={[styles.poster, { backgroundColor: carte }]}>
          <View style={styles.identity}>
            <SqueletteV2 hauteur={DISQUE} largeur={DISQUE} rayon={RAYONS_V2.rond} />
            <View style={styles.rest}>
              <Line hauteur={PROFIL_VERRE.pseudo.seuilDeuxLignes} largeur="70%" />
            </View>
          </View>
          <View style={styles.counters}>
            <Line largeur="60%" />
          </View>
        </View>
        <View style={styles.band}>
          <Line largeur="90%" />
          <Line largeur="55%" />
          <View style={styles.buttons}>
            <Button />
            <Button />
          </View>
        </View>
        <View style={styles.body}>
          <SqueletteV2 hauteur={176} rayon={RAYONS_V2.carteKlash} />
        </View>
      </EnChargement>
      <View style={[styles.back, { top: top + ESPACES_V2.m }]}>
        <RetourRondV2 onPress={onRetour} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  rest: { flex: 1 },
  poster: {
    width: '100%',
    aspectRatio: PROFIL_VERRE.ratio,
    justifyContent: 'flex-end',
    paddingHorizontal: ESPACES_V2.xl,
    paddingBottom: ESPACES.xs,
  },
  identity: { flexDirection: 'row', alignItems: 'center', gap: ESPACES.lx },
  counters: { height: HAUTEURS.cible, justifyContent: 'center', marginTop: ESPACES.xs, paddingLeft: ESPACES.m },
  band: { gap: ESPACES_V2.m, marginTop: ESPACES_V2.lx, paddingHorizontal: ESPACES_V2.xl },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', marginTop: ESPACES_V2.s },
  body: { marginTop: MESURES_V2.sections, paddingHorizontal: MESURES_V2.marge },
  back: { position: 'absolute', left: MESURES_V2.marge },
});
