import { LinearGradient } from 'expo-linear-gradient';
import type { StyleProp, ViewStyle } from 'react-native';
import { resolveBackground } from '#/features/status/statusPresets';

const HAUT_GAUCHE = { x: 0, y: 0 };
const BAS_DROITE = { x: 1, y: 1 };

export const FondDegrade = ({ fond, style }: { fond?: number | null; style: StyleProp<ViewStyle> }) => (
  <LinearGradient colors={resolveBackground(fond).colors} end={BAS_DROITE} start={HAUT_GAUCHE} style={style} />
);

export const DisqueDeFond = ({ fond, taille }: { fond: number; taille: number }) => (
  <FondDegrade fond={fond} style={{ width: taille, height: taille, borderRadius: taille / 2 }} />
);
