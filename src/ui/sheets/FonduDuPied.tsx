import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { withAlpha } from '#/design/images/withAlpha';

/** Stands in a footer: what scrolls fades out above it instead of being cut. */
export const FonduDuPied = ({ fond }: { fond: string }) => (
  <LinearGradient colors={[withAlpha(fond, 0), fond]} style={styles.fondu} />
);

const HAUTEUR = 24;

const styles = StyleSheet.create({
  fondu: { position: 'absolute', top: -HAUTEUR, left: 0, right: 0, height: HAUTEUR, pointerEvents: 'none' },
});
