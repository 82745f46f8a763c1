import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { withAlpha } from '#/design/images/withAlpha';
import { SOMBRE_V2 } from '#/design/tokens/colors';

/** Shares of the window's height: the wall is dark enough to be written on from the second one. */
const CLAIR = 0.34;
const SOMBRE = 0.48;

/** How much shade the text needs of its own. On a small phone it begins where the wall is still bright. */
export const manqueDOmbre = (haut: number) => Math.min(1, Math.max(0, (SOMBRE - haut) / (SOMBRE - CLAIR)));

const DEBORD = 56;

export const Ombre = ({ force }: { force: number }) => (
  <LinearGradient
    colors={[0, 0.66, 0.84, 0.94].map((alpha) => withAlpha(SOMBRE_V2.page, alpha)) as [string, string, string, string]}
    locations={[0, 0.16, 0.45, 1]}
    style={[styles.ombre, { opacity: force }]}
  />
);

const styles = StyleSheet.create({
  ombre: { ...StyleSheet.absoluteFill, top: -DEBORD, pointerEvents: 'none' },
});
