/*
 * Draws a small pill with a label and an optional icon, in one of several named looks. Each entry
 * of LOOKS is a function called at drawing time with the theme's colours, so a look follows a
 * change of theme. Some looks take no argument and use fixed colours instead. The caller may
 * replace the ink, but not the fill or the outline.
 */
import { StyleSheet, View } from 'react-native';
import { useRefonte } from '#/design/theme/ModeRefonte';
import type { RefonteColors } from '#/design/tokens/colorSets';
import { ESPACES, HAUTEURS, RAYONS } from '#/design/tokens/layout';
import { SUR_PHOTO, VERRE } from '#/design/tokens/surfaceColors';
import { contour } from '#/design/tokens/surfaceStyles';
import type { Role } from '#/design/tokens/textRoles';
import { Icon } from '#/ui/icon/Icon';
import { TexteR } from '#/ui/text/TexteR';

/**
 * Without typo the label is set in "pastille", and without cerne the pill has no outline.
 */
interface Look {
  fond: string;
  encre: string;
  typo?: Role;
  cerne?: string;
}

/**
 * Shared by ami and eteinte, so a change here alters both.
 */
const attenuee = (set: RefonteColors): Look => ({ fond: set.secondaire, encre: set.texteSecondaire });

const LOOKS = {
  // Must stay in the table: it is the default and also the fallback for an unknown name.
  neutre: (set: RefonteColors): Look => ({ fond: set.secondaire, encre: set.texte }),
  image: (): Look => ({ fond: VERRE.pastille, encre: VERRE.texte, cerne: VERRE.contourPastille }),
  une: (): Look => ({ fond: VERRE.pastilleForte, encre: VERRE.surPastilleForte }),
  toi: (set: RefonteColors): Look => ({ fond: set.selection, encre: set.vertTexte }),
  ami: attenuee,
  eteinte: attenuee,
  gagnant: (set: RefonteColors): Look => ({ fond: set.vert, encre: set.surVert }),
  tuile: (set: RefonteColors): Look => ({ fond: set.tuile, encre: set.texte }),
  photo: (): Look => ({ fond: SUR_PHOTO.pastille, encre: SUR_PHOTO.texte, typo: 'petit' }),
  photoClaire: (): Look => ({ fond: SUR_PHOTO.pastilleClaire, encre: SUR_PHOTO.surPastilleClaire, typo: 'petitFort' }),
};

/**
 * Taken from the keys of LOOKS, so adding or removing a look changes the names callers may pass.
 */
export type VarianteDePastilleR = keyof typeof LOOKS;

interface PastilleProps {
  libelle: string;
  variante?: VarianteDePastilleR | undefined;
  icone?: string | undefined;
  /** Instead of the ink of its look. */
  encre?: string | undefined;
  accessibilityLabel?: string | undefined;
}

export function Pastille({
  libelle,
  variante = 'neutre',
  icone,
  encre: propre,
  accessibilityLabel = libelle,
}: PastilleProps) {
  // The type forbids other names, but one that arrives at run time gets the neutral look instead
  // of a call on undefined.
  const look = (LOOKS[variante] ?? LOOKS.neutre)(useRefonte());
  // An empty ink also falls back to the look, which ?? would not do. The icon and the label share
  // the result.
  const encre = propre || look.encre;
  return (
    <View
      accessibilityLabel={accessibilityLabel}
      accessible
      style={[styles.pastille, { backgroundColor: look.fond }, look.cerne !== undefined && contour(look.cerne)]}
    >
      {icone ? <Icon color={encre} name={icone} size={12} weight="bold" /> : null}
      <TexteR couleur={encre} numberOfLines={1} style={styles.libelle} typo={look.typo ?? 'pastille'}>
        {libelle}
      </TexteR>
    </View>
  );
}

const styles = StyleSheet.create({
  pastille: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: ESPACES.xs,
    height: HAUTEURS.pastille,
    paddingHorizontal: ESPACES.m,
    borderRadius: RAYONS.pastille,
    borderCurve: 'continuous',
  },
  libelle: { flexShrink: 1 },
});
