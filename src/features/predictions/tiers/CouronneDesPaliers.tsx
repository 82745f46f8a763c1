import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useAllerRetourNatif } from '#/design/motion/clocks';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { VueAuPiloteNatif } from '#/design/motion/VueAuPiloteNatif';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ARCS_DE_LA_COURONNE, COURONNE } from './tierLadder';

const FLOTTEMENT = { periode: 3800, montee: 5, repos: '-6deg', haut: '-3deg' };

/** One arc for each tier, laid over its parent; those reached are green. */
export function CouronneDesPaliers({ niveau }: { niveau: number }) {
  const { vertTexte, piste } = useRefonteV2();
  return (
    <View style={styles.couronne}>
      <Svg height={COURONNE.cote} width={COURONNE.cote}>
        {ARCS_DE_LA_COURONNE.map((trace, index) => (
          <Path
            d={trace}
            fill="none"
            key={trace}
            stroke={index < niveau ? vertTexte : piste}
            strokeLinecap="round"
            strokeWidth={COURONNE.trait}
          />
        ))}
      </Svg>
    </View>
  );
}

export function InsigneFlottant({ children }: { children: ReactNode }) {
  const reduit = useMouvementReduit();
  const course = useAllerRetourNatif(FLOTTEMENT.periode);
  const transform = course
    ? [
        { translateY: course.interpolate({ inputRange: [0, 1], outputRange: [0, -FLOTTEMENT.montee] }) },
        { rotate: course.interpolate({ inputRange: [0, 1], outputRange: [FLOTTEMENT.repos, FLOTTEMENT.haut] }) },
      ]
    : [{ translateY: 0 }, { rotate: FLOTTEMENT.repos }];
  return <VueAuPiloteNatif style={reduit ? undefined : { transform }}>{children}</VueAuPiloteNatif>;
}

const styles = StyleSheet.create({ couronne: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' } });
