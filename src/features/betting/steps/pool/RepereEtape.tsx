import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { contour } from '#/design/tokens/surfaceStyles';
import { Hachures } from '#/ui/bars/Hachures';
import { Icon } from '#/ui/icon/Icon';

export type Repere = 'plein' | 'cible' | 'hachures' | 'retour';

export const COTE_DU_REPERE = 22;
const COEUR = 8;

/** Where the stake is: held, facing somebody, in the common pot, on its way back. */
export function RepereEtape({ repere }: { repere: Repere }) {
  const p = useRefonteV2();
  if (repere === 'plein') return <View style={[styles.disque, { backgroundColor: p.texte }]} />;
  if (repere === 'cible') {
    return (
      <View style={[styles.disque, contour(p.texte, 2)]}>
        <View style={[styles.coeur, { backgroundColor: p.texte }]} />
      </View>
    );
  }
  if (repere === 'hachures') {
    return (
      <View style={styles.disque}>
        <Hachures couleur={p.texteSecondaire} style={StyleSheet.absoluteFill} />
      </View>
    );
  }
  return (
    <View style={[styles.disque, contour(p.piste, 1.5)]}>
      <Icon color={p.texte} name="arrow-undo-outline" size={13} />
    </View>
  );
}

const styles = StyleSheet.create({
  disque: {
    width: COTE_DU_REPERE,
    height: COTE_DU_REPERE,
    borderRadius: COTE_DU_REPERE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  coeur: { width: COEUR, height: COEUR, borderRadius: COEUR / 2 },
});
