import { type DimensionValue, StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { RAYON_BLOC_V2 } from '#/features/events/cards/CarteUneV2';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';
import { Groupe } from './blocks/Section';
import { HAUTEUR_PHOTO_UNE } from './carousel/CarrouselUne';

const Barre = ({ hauteur, largeur }: { hauteur: number; largeur: DimensionValue }) => (
  <SqueletteV2 hauteur={hauteur} largeur={largeur} rayon={RAYONS_V2.pastille} />
);

export function RangeeSquelette({ titre, sous }: Record<'titre' | 'sous', DimensionValue>) {
  return (
    <View style={styles.rangee}>
      <SqueletteV2 hauteur={36} largeur={36} rayon={RAYONS_V2.bulle} />
      <View style={styles.lignes}>
        <Barre hauteur={12} largeur={titre} />
        <Barre hauteur={10} largeur={sous} />
      </View>
    </View>
  );
}

const Titre = ({ largeur }: { largeur: number }) => (
  <SqueletteV2 hauteur={16} largeur={largeur} rayon={RAYONS_V2.pastille} style={styles.section} />
);

const Bulle = () => (
  <SqueletteV2 hauteur={HAUTEURS_V2.bulleUne} largeur="auto" rayon={RAYONS_V2.bulle} style={styles.moitie} />
);

function SousLaUne() {
  const { carte } = useRefonteV2();
  return (
    <>
      <Titre largeur={90} />
      <Groupe>
        <RangeeSquelette sous="80%" titre="55%" />
        <RangeeSquelette sous="70%" titre="62%" />
        <RangeeSquelette sous="76%" titre="48%" />
      </Groupe>
      <Titre largeur={140} />
      <View style={styles.rail}>
        <View style={[styles.carte, { backgroundColor: carte }]} />
        <View style={[styles.carte, { backgroundColor: carte }]} />
      </View>
    </>
  );
}

/** What lies under the carousel, until it is drawn. */
export const SqueletteDeLaSuite = () => (
  <EnChargement testID="accueil-suite-attendue">
    <SousLaUne />
  </EnChargement>
);

/** The top of the home, while it loads. */
export function SqueletteAccueil() {
  return (
    <EnChargement style={styles.page}>
      <Groupe>
        <SqueletteV2 hauteur={HAUTEUR_PHOTO_UNE} rayon={0} />
        <View style={styles.une}>
          <View style={styles.question}>
            <Barre hauteur={14} largeur="92%" />
            <Barre hauteur={14} largeur="64%" />
          </View>
          <View style={styles.bulles}>
            <Bulle />
            <Bulle />
          </View>
        </View>
      </Groupe>
      <SousLaUne />
    </EnChargement>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: ESPACES_V2.xs, overflow: 'hidden' },
  une: {
    gap: ESPACES_V2.l,
    paddingTop: ESPACES_V2.l,
    paddingBottom: ESPACES_V2.lx,
    paddingHorizontal: MESURES_V2.marge,
  },
  question: { height: 42, justifyContent: 'space-evenly' },
  bulles: { flexDirection: 'row', gap: ESPACES_V2.s },
  moitie: { flex: 1 },
  section: { marginTop: MESURES_V2.sections, marginBottom: ESPACES_V2.ml, marginLeft: MESURES_V2.marge },
  rangee: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.l,
    paddingVertical: ESPACES_V2.ml,
    paddingHorizontal: ESPACES_V2.lx,
  },
  lignes: { flex: 1, gap: 7 },
  rail: { flexDirection: 'row', gap: ESPACES_V2.m, paddingLeft: MESURES_V2.marge, overflow: 'hidden' },
  carte: { width: 248, height: 150, borderRadius: RAYON_BLOC_V2 },
});
