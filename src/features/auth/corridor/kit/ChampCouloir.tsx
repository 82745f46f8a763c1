import { type ComponentProps, type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, TextInput, View, type ViewStyle } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { contour } from '#/design/tokens/colors';
import { COMPOSANTS_V2, ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { familleV2, TYPO_V2 } from '#/design/tokens/textRoles';
import { usePlafondSaisie } from '#/ui/text/textScale';

interface ChampProps extends Omit<ComponentProps<typeof TextInput>, 'style'> {
  /** Before and after the text. */
  prefixe?: ReactNode;
  suffixe?: ReactNode;
  fort?: boolean;
  enErreur?: boolean;
  /** Of the box. */
  style?: StyleProp<ViewStyle>;
}

export const CHAMP_COULOIR = { hauteur: 52, rembourrage: 14, multiligne: 64 };

const { contourActif, rembourrage } = COMPOSANTS_V2.champ;

export function ChampCouloir({
  prefixe,
  suffixe,
  fort = false,
  enErreur = false,
  multiline = false,
  style,
  onFocus,
  onBlur,
  ...saisie
}: ChampProps) {
  const p = useRefonteV2();
  const plafond = usePlafondSaisie();
  const [actif, setActif] = useState(false);
  const cerne = actif ? p.texte : p.carte;
  const { fontSize } = TYPO_V2[multiline ? 'corps' : 'titreSection'];
  // Only browsers know this state: phones hear of the mistake from the message.
  const etat = { 'aria-invalid': enErreur || undefined };
  return (
    <View
      style={[
        styles.boite,
        multiline ? styles.multiligne : styles.ligne,
        contour(enErreur ? p.erreur : cerne, contourActif),
        { backgroundColor: p.carte },
        style,
      ]}
    >
      {prefixe}
      <TextInput
        cursorColor={p.vertTexte}
        maxFontSizeMultiplier={plafond}
        placeholderTextColor={p.texteTertiaire}
        selectionColor={p.vertTexte}
        {...saisie}
        {...etat}
        multiline={multiline}
        onBlur={(event) => {
          setActif(false);
          onBlur?.(event);
        }}
        onFocus={(event) => {
          setActif(true);
          onFocus?.(event);
        }}
        style={[
          styles.saisie,
          multiline && styles.enHaut,
          { color: p.texte, fontSize, fontFamily: familleV2(fort ? 'titreSection' : 'corps', p.sombre) },
        ]}
      />
      {suffixe}
    </View>
  );
}

// The outline lies inside the box: it takes its width from the space around the text.
const horizontal = CHAMP_COULOIR.rembourrage - contourActif;

const styles = StyleSheet.create({
  boite: {
    flexDirection: 'row',
    gap: ESPACES_V2.m,
    paddingHorizontal: horizontal,
    borderRadius: RAYONS_V2.champ,
    borderCurve: 'continuous',
  },
  ligne: { alignItems: 'center', height: CHAMP_COULOIR.hauteur },
  multiligne: {
    alignItems: 'flex-start',
    minHeight: CHAMP_COULOIR.multiligne,
    paddingVertical: rembourrage - contourActif,
  },
  // A long text scrolls in its field, and the browser's own outline would lie inside ours.
  saisie: { flex: 1, minWidth: 0, alignSelf: 'stretch', padding: 0, outlineWidth: 0, outlineStyle: 'solid' },
  enHaut: { textAlignVertical: 'top' },
});
