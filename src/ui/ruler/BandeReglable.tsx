import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { Bande } from './Bande';
import { DefilementBande } from './DefilementBande';
import { positionDuMontant } from './graduation';
import type { Moteur } from './moteur';

interface Props {
  moteur: Moteur;
  crans: readonly number[];
  /** Where the band stands when it appears. */
  montant: number;
  actif: boolean;
  desactive: boolean;
  /** The colour of the well, into which the band fades. */
  fond: string;
}

const { petitTrait, bande, curseur, fondu } = COMPOSANTS_V2.reglette;
const GAUCHE = { x: 0, y: 0 };
const DROITE = { x: 1, y: 0 };

/** The band under its cursor. */
export function BandeReglable({ moteur, crans, montant, actif, desactive, fond }: Props) {
  const set = useRefonteV2();
  const reduit = useMouvementReduit();
  const [width, setWidth] = useState(0);
  const [depart] = useState(() => positionDuMontant(crans, montant) * petitTrait);
  const clear = `${fond}00`;
  return (
    <View
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={styles.band}
      testID="reglette-bande"
    >
      {width > 0 ? (
        <DefilementBande
          actif={actif}
          depart={depart}
          nombreDePas={crans.length}
          pas={petitTrait}
          reduit={reduit}
          suites={moteur}
          testID="reglette-defilement"
        >
          <Bande couleurs={set} crans={crans} marge={width / 2} />
        </DefilementBande>
      ) : null}
      <View style={[styles.cursor, { backgroundColor: desactive ? set.desactive : set.vertTexte }]} />
      <LinearGradient colors={[fond, clear]} end={DROITE} start={GAUCHE} style={[styles.fade, styles.left]} />
      <LinearGradient colors={[clear, fond]} end={DROITE} start={GAUCHE} style={[styles.fade, styles.right]} />
    </View>
  );
}

const styles = StyleSheet.create({
  band: { height: bande, marginTop: 8 },
  cursor: {
    position: 'absolute',
    top: 2,
    left: '50%',
    width: curseur.largeur,
    height: curseur.hauteur,
    marginLeft: -curseur.largeur / 2,
    borderRadius: RAYONS_V2.rond,
    pointerEvents: 'none',
  },
  fade: { position: 'absolute', top: 0, bottom: 0, width: fondu, pointerEvents: 'none' },
  left: { left: 0 },
  right: { right: 0 },
});
