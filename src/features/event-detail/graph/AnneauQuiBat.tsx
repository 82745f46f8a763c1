import { StyleSheet } from 'react-native';
import { TOURS_AVANT_LE_REPOS, useHorlogeNative, VueAuPiloteNatif } from '#/design/motion/clocks';
import { ANNEAU, ECHELLE_ANNEAU, OPACITE_ANNEAU } from './curves';

interface AnneauQuiBatProps {
  x: number;
  y: number;
  couleur: string;
  /** Beats a few times more whenever it changes. */
  cle: string;
  actif: boolean;
}

/** Around the end of the followed line: the market is live, and has just moved. */
export function AnneauQuiBat({ x, y, couleur, cle, actif }: AnneauQuiBatProps) {
  const horloge = useHorlogeNative(ANNEAU.periode, { cle, pret: actif, tours: TOURS_AVANT_LE_REPOS });
  if (!horloge) return null;
  return (
    <VueAuPiloteNatif
      style={[
        styles.anneau,
        {
          left: x - ANNEAU.rayon,
          top: y - ANNEAU.rayon,
          backgroundColor: couleur,
          opacity: horloge.interpolate(OPACITE_ANNEAU),
          transform: [{ scale: horloge.interpolate(ECHELLE_ANNEAU) }],
        },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  anneau: {
    position: 'absolute',
    width: 2 * ANNEAU.rayon,
    height: 2 * ANNEAU.rayon,
    borderRadius: ANNEAU.rayon,
    pointerEvents: 'none',
  },
});
