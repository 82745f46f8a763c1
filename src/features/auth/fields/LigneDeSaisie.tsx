import type { ComponentProps } from 'react';
import { type StyleProp, StyleSheet, type TextInput, type TextStyle, View, type ViewStyle } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2 } from '#/design/tokens/layout';
import { styleTexteV2 } from '#/design/tokens/textRoles';
import { TexteV2 } from '#/ui/text/TexteV2';
import { BoutonOeil, type Oeil } from './BoutonOeil';
import { SaisieEncadree } from './SaisieEncadree';

export interface SaisieProps extends Omit<ComponentProps<typeof TextInput>, 'style'> {
  libelle?: string | undefined;
  oeil?: Oeil | undefined;
  /** Of the text alone, last. */
  styleSaisie?: StyleProp<TextStyle>;
  /** Of the label and the box together. */
  style?: StyleProp<ViewStyle>;
}

interface LigneProps extends SaisieProps {
  boite: ViewStyle;
  /** The outline while the field is being typed in. */
  cerne: string;
}

const { rembourrage, contourActif } = COMPOSANTS_V2.champ;

/** One line to type in, with what the sign-in fields share: label, box and eye. */
export function LigneDeSaisie({
  libelle,
  oeil,
  styleSaisie,
  style,
  boite,
  accessibilityLabel = libelle,
  ...saisie
}: LigneProps) {
  const p = useRefonteV2();
  return (
    <View style={style}>
      {libelle ? (
        <TexteV2 couleur={p.texteTertiaire} style={styles.libelle} typo="libelle">
          {libelle}
        </TexteV2>
      ) : null}
      <SaisieEncadree
        cursorColor={p.vertContour}
        selectionColor={p.vertContour}
        {...saisie}
        accessibilityLabel={accessibilityLabel}
        style={[styles.boite, boite]}
        styleSaisie={[styleTexteV2('corps', p.sombre), styles.saisie, styleSaisie]}
        suffixe={oeil ? <BoutonOeil {...oeil} /> : null}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  libelle: { marginBottom: ESPACES_V2.s, marginHorizontal: ESPACES_V2.xs },
  boite: { paddingLeft: rembourrage - contourActif },
  saisie: { paddingRight: rembourrage },
});
