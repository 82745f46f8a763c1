import { type ComponentProps, type ComponentRef, type Ref, useState } from 'react';
import { type StyleProp, StyleSheet, TextInput, type TextStyle, View, type ViewStyle } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { contour } from '#/design/tokens/colors';
import { COMPOSANTS_V2, ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { styleTexteV2 } from '#/design/tokens/textRoles';
import { TexteV2 } from '#/ui/text/TexteV2';
import { usePlafondSaisie } from '#/ui/text/textScale';
import { BoutonOeil, type Oeil } from './BoutonOeil';

export type Saisie = ComponentRef<typeof TextInput>;

export interface SaisieProps extends Omit<ComponentProps<typeof TextInput>, 'style' | 'ref'> {
  libelle?: string | undefined;
  oeil?: Oeil | undefined;
  /** Of the text alone, last. */
  styleSaisie?: StyleProp<TextStyle>;
  /** Of the label and the box together. */
  style?: StyleProp<ViewStyle>;
  ref?: Ref<Saisie>;
}

interface LigneProps extends SaisieProps {
  boite: ViewStyle;
  /** The outline while the field is being typed in. */
  cerne: string;
}

const { rembourrage, contourActif } = COMPOSANTS_V2.champ;

/** One line to type in, with what the sign-in fields share: label, box, outline and eye. */
export function LigneDeSaisie({
  libelle,
  oeil,
  styleSaisie,
  style,
  boite,
  cerne,
  accessibilityLabel = libelle,
  onFocus,
  onBlur,
  ...saisie
}: LigneProps) {
  const p = useRefonteV2();
  const plafond = usePlafondSaisie();
  const [actif, setActif] = useState(false);
  return (
    <View style={style}>
      {libelle ? (
        <TexteV2 couleur={p.texteTertiaire} style={styles.libelle} typo="libelle">
          {libelle}
        </TexteV2>
      ) : null}
      <View
        style={[
          styles.boite,
          contour(actif ? cerne : 'transparent', contourActif),
          { backgroundColor: p.carte },
          boite,
        ]}
      >
        <TextInput
          cursorColor={p.vertContour}
          maxFontSizeMultiplier={plafond}
          placeholderTextColor={p.texteTertiaire}
          selectionColor={p.vertContour}
          {...saisie}
          accessibilityLabel={accessibilityLabel}
          onBlur={(event) => {
            setActif(false);
            onBlur?.(event);
          }}
          onFocus={(event) => {
            setActif(true);
            onFocus?.(event);
          }}
          style={[styleTexteV2('corps', p.sombre), styles.saisie, { color: p.texte }, styleSaisie]}
        />
        {oeil ? <BoutonOeil {...oeil} /> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  libelle: { marginBottom: ESPACES_V2.s, marginHorizontal: ESPACES_V2.xs },
  boite: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: rembourrage - contourActif,
    borderRadius: RAYONS_V2.champ,
    borderCurve: 'continuous',
  },
  saisie: {
    flex: 1,
    // A long text scrolls in its field and leaves the eye its place.
    minWidth: 0,
    alignSelf: 'stretch',
    paddingVertical: 0,
    paddingRight: rembourrage,
    // The browser's own outline would lie inside ours. Its own style draws one even at width 0.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
