import { type ComponentProps, type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, TextInput, type TextStyle, View, type ViewStyle } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { contour } from '#/design/tokens/colors';
import { COMPOSANTS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { usePlafondSaisie } from '#/ui/text/textScale';

interface SaisieEncadreeProps extends Omit<ComponentProps<typeof TextInput>, 'style'> {
  /** Before and after the text. */
  prefixe?: ReactNode;
  suffixe?: ReactNode;
  /** The outline while the field is being typed in. */
  cerne: string;
  enErreur?: boolean;
  /** Of the box. */
  style?: StyleProp<ViewStyle>;
  /** Of the text. */
  styleSaisie?: StyleProp<TextStyle>;
}

/** A text field in a box whose outline shows where the cursor is. */
export function SaisieEncadree({
  prefixe,
  suffixe,
  cerne,
  enErreur = false,
  style,
  styleSaisie,
  onFocus,
  onBlur,
  ...saisie
}: SaisieEncadreeProps) {
  const p = useRefonteV2();
  const plafond = usePlafondSaisie();
  const [actif, setActif] = useState(false);
  const bord = actif ? cerne : 'transparent';
  // Only browsers know this state: phones hear of the mistake from the message.
  const etat = { 'aria-invalid': enErreur || undefined };
  return (
    <View
      style={[
        styles.boite,
        contour(enErreur ? p.erreur : bord, COMPOSANTS_V2.champ.contourActif),
        { backgroundColor: p.carte },
        style,
      ]}
    >
      {prefixe}
      <TextInput
        maxFontSizeMultiplier={plafond}
        placeholderTextColor={p.texteTertiaire}
        {...saisie}
        {...etat}
        onBlur={(event) => {
          setActif(false);
          onBlur?.(event);
        }}
        onFocus={(event) => {
          setActif(true);
          onFocus?.(event);
        }}
        style={[styles.saisie, { color: p.texte }, styleSaisie]}
      />
      {suffixe}
    </View>
  );
}

const styles = StyleSheet.create({
  boite: { flexDirection: 'row', alignItems: 'center', borderRadius: RAYONS_V2.champ, borderCurve: 'continuous' },
  saisie: {
    flex: 1,
    // A long text scrolls in its field and leaves what stands behind it its place.
    minWidth: 0,
    alignSelf: 'stretch',
    padding: 0,
    // The browser's own outline would lie inside ours. Its own style draws one even at width 0.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
