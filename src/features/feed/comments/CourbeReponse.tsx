import { StyleSheet, View } from 'react-native';
import { GEOMETRIE_COMMENTAIRE, REPLY_TRUNK } from './commentGeometry';

const { courbe, trait } = GEOMETRIE_COMMENTAIRE;

/** Leads from the parent's trunk to a reply: the rounded corner of a box. */
export function CourbeReponse({ encre }: { encre: string }) {
  return <View aria-hidden style={[styles.courbe, { borderColor: encre }]} />;
}

const styles = StyleSheet.create({
  courbe: {
    position: 'absolute',
    left: REPLY_TRUNK.left,
    top: courbe.haut,
    width: courbe.largeur,
    height: courbe.hauteur,
    borderLeftWidth: trait,
    borderBottomWidth: trait,
    borderBottomLeftRadius: courbe.rayon + trait / 2,
    pointerEvents: 'none',
  },
});
