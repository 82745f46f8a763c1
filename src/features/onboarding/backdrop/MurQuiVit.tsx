import { LinearGradient } from 'expo-linear-gradient';
import { useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { arriveeEnFondu } from '#/design/motion/arrivees';
import { motion } from '#/design/motion/motion';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { OBSIDIENNE } from '#/design/tokens/colors';
import { Colonne } from './Colonne';
import { composerColonnes, MUR } from './composition';
import { useMurPublic } from './murPublic';
import { VOILES, type VoileDuMur } from './voiles';

interface MurProps {
  hauteur: number;
  voile: VoileDuMur;
  /** Stands still while another screen covers it. */
  actif?: boolean;
  testID?: string;
}

/** What members bet on and talk about right now, moving behind the pages of those who aren't signed in. */
export function MurQuiVit({ hauteur, voile, actif = true, testID = 'mur-qui-vit' }: MurProps) {
  // Its many tiles are drawn between two touches: the page in front of them answers at once.
  const data = useDeferredValue(useMurPublic().data ?? null, null);
  const reduit = useMouvementReduit();
  const colonnes = data ? composerColonnes(data.evenements, data.directs) : [];
  const arrivee = arriveeEnFondu(reduit ? motion.duration.snappy : motion.duration.normal, 0);

  return (
    <View aria-hidden style={[styles.mur, { height: hauteur }]} testID={testID}>
      {colonnes.length > 0 ? (
        <Animated.View style={[styles.cadre, arrivee]}>
          <View style={styles.plan} testID={`${testID}-tuiles`}>
            {colonnes.map((tuiles, index) => (
              // A column is its place: it keeps its phase when the tiles change.
              // biome-ignore lint/suspicious/noArrayIndexKey: see above.
              <Colonne anime={actif && !reduit} index={index} key={index} tuiles={tuiles} />
            ))}
          </View>
        </Animated.View>
      ) : null}
      <LinearGradient {...VOILES[voile]} style={StyleSheet.absoluteFill} />
    </View>
  );
}

const { largeur, hauteur: hauteurDuPlan, centreVertical } = MUR.boite;

const styles = StyleSheet.create({
  mur: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    overflow: 'hidden',
    backgroundColor: OBSIDIENNE.socle,
    pointerEvents: 'none',
  },
  cadre: { ...StyleSheet.absoluteFill },
  plan: {
    position: 'absolute',
    top: centreVertical,
    left: '50%',
    width: largeur,
    height: hauteurDuPlan,
    marginTop: -hauteurDuPlan / 2,
    marginLeft: -largeur / 2,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: MUR.ecart,
    transform: [{ perspective: MUR.perspective }, { rotateX: MUR.inclinaisonX }, { rotateZ: MUR.rotationZ }],
  },
});
