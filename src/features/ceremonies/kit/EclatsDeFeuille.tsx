import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { CHUTE, SHARDS, SHEENS, type Shard, shardStyle } from './shards';
import { useLoop } from './useLoop';

const WIDTH = 390;

const boxOf = (e: Shard) => [styles.eclat, { left: e.gauche, width: e.largeur, height: e.hauteur }];

const Sheen = ({ e }: { e: Shard }) => (
  <LinearGradient
    colors={SHEENS[e.matiere]}
    end={{ x: 1, y: 0.6 }}
    locations={[0, 0.42, 0.58, 0.74, 1]}
    start={{ x: 0, y: 0.4 }}
    style={StyleSheet.absoluteFill}
  />
);

function EclatQuiTombe({ e }: { e: Shard }) {
  const clock = useLoop(e.duree * 1000);
  const style = useAnimatedStyle(() => shardStyle(e, (clock.get() + e.avance / e.duree) % 1));
  return (
    <Animated.View style={[boxOf(e), style]}>
      <Sheen e={e} />
    </Animated.View>
  );
}

const EclatAuRepos = ({ e }: { e: Shard }) => (
  <View
    style={[boxOf(e), { opacity: e.opacite, transform: [{ translateY: e.repos }, { rotate: `${e.rotation}deg` }] }]}
  >
    <Sheen e={e} />
  </View>
);

/** Gold, platinum and green leaf that falls over a win. */
export function EclatsDeFeuille() {
  const Eclat = useMouvementReduit() ? EclatAuRepos : EclatQuiTombe;
  return (
    <View aria-hidden style={styles.rideau} testID="eclats-de-feuille">
      {SHARDS.map((e) => (
        <Eclat e={e} key={`${e.gauche}-${e.matiere}`} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  rideau: {
    position: 'absolute',
    top: 0,
    left: '50%',
    marginLeft: -WIDTH / 2,
    width: WIDTH,
    height: CHUTE,
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  eclat: { position: 'absolute', top: 0, borderRadius: 1, borderCurve: 'continuous', overflow: 'hidden' },
});
