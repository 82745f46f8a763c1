import { StyleSheet } from 'react-native';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import type { PlaceInGroup } from './listItems';

export const ROW_AVATAR = 44;

export const rowStyles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml },
  padded: { minHeight: 64, paddingHorizontal: ESPACES_V2.l, paddingVertical: ESPACES_V2.ml },
  rest: { flex: 1 },
});

const styles = StyleSheet.create({
  slice: { marginHorizontal: MESURES_V2.marge },
  first: { borderTopLeftRadius: RAYONS_V2.groupe, borderTopRightRadius: RAYONS_V2.groupe },
  last: { borderBottomLeftRadius: RAYONS_V2.groupe, borderBottomRightRadius: RAYONS_V2.groupe },
  ruled: { borderTopWidth: 1 },
});

/** One row's slice of its group's card. */
export const groupFrame = ({ premiere, derniere }: PlaceInGroup, colours: { carte: string; filet: string }) => [
  styles.slice,
  premiere ? styles.first : styles.ruled,
  derniere && styles.last,
  { backgroundColor: colours.carte, borderColor: colours.filet },
];
