import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { contour } from '#/design/tokens/surfaceStyles';
import { Saisie } from '#/ui/text/Saisie';

const { rembourrage, contourActif } = COMPOSANTS_V2.champ;

/** A field of the form. Its border is always there, unseen without an `outline`: the text never moves. */
export function FormInput({ outline, style, ...input }: ComponentProps<typeof Saisie> & { outline?: string | false }) {
  const { carte, texte, texteTertiaire } = useRefonteV2();
  return (
    <Saisie
      {...input}
      placeholderTextColor={texteTertiaire}
      style={[
        formStyles.box,
        styles.input,
        contour(outline || carte, contourActif),
        { color: texte, backgroundColor: carte },
        style,
      ]}
    />
  );
}

export const formStyles = StyleSheet.create({
  box: {
    minHeight: HAUTEURS_V2.champ,
    paddingVertical: ESPACES_V2.ml,
    paddingHorizontal: rembourrage - contourActif,
    borderRadius: RAYONS_V2.champ,
    borderCurve: 'continuous',
  },
});

// The browser's own outline would lie around ours.
const styles = StyleSheet.create({ input: { outlineWidth: 0, outlineStyle: 'solid' } });
