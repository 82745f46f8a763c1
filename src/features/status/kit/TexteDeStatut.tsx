import type { RefObject } from 'react';
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputInstance,
  type TextInputProps,
  type TextStyle,
} from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { type RoleV2, styleTexteV2, TYPO_V2 } from '#/design/tokens/textRoles';
import { QUI_GRANDIT } from '#/ui/controls/champExtensible';
import { TexteV2 } from '#/ui/text/TexteV2';
import { PLAFOND_ECHELLE, plafondEtendu, useEchelleEtendue } from '#/ui/text/textScale';

/** Written in the composer, read in the viewer. */
export type ModeDeToile = 'ecriture' | 'lecture';

type Transmis =
  'onChangeText' | 'placeholder' | 'maxLength' | 'editable' | 'onFocus' | 'onBlur' | 'accessibilityLabel' | 'testID';

/** What ties a canvas to the text that the composer holds. */
export interface ChampStatut extends Pick<TextInputProps, Transmis> {
  inputRef?: RefObject<TextInputInstance | null>;
  valeur: string;
}

/** A bare field that grows with its text. */
export function SaisieDeStatut({ champ, style, ...props }: TextInputProps & { champ: ChampStatut }) {
  const { inputRef, valeur, ...transmis } = champ;
  return (
    <TextInput
      {...QUI_GRANDIT.props}
      {...transmis}
      {...props}
      multiline
      ref={inputRef}
      style={[styles.saisie, QUI_GRANDIT.style, style]}
      value={valeur}
    />
  );
}

function usePlafondDuRole(typo: RoleV2) {
  const plafond = PLAFOND_ECHELLE[TYPO_V2[typo].variante];
  return useEchelleEtendue() ? plafondEtendu(plafond) : plafond;
}

const styleTexteDeStatut = (typo: RoleV2, couleur: string, boite?: StyleProp<TextStyle>) => [
  styleTexteV2(typo, true),
  styles.nu,
  { color: couleur },
  boite,
];

interface TexteDeStatutProps {
  mode: ModeDeToile;
  texte?: string | null;
  typo: RoleV2;
  couleur?: string;
  boite?: StyleProp<TextStyle>;
  champ?: ChampStatut;
  numberOfLines?: number;
}

/** A caption, which looks the same while it is written and once it is read. */
export function TexteDeStatut({ mode, texte, typo, couleur, boite, champ, numberOfLines }: TexteDeStatutProps) {
  const p = useRefonteV2();
  const plafond = usePlafondDuRole(typo);
  if (mode === 'ecriture' && champ) {
    return (
      <SaisieDeStatut
        champ={champ}
        cursorColor={p.vert}
        maxFontSizeMultiplier={plafond}
        placeholderTextColor={p.texteTertiaire}
        style={styleTexteDeStatut(typo, couleur ?? p.texte, boite)}
      />
    );
  }
  return texte ? (
    <TexteV2 couleur={couleur} numberOfLines={numberOfLines} style={[styles.nu, boite]} typo={typo}>
      {texte}
    </TexteV2>
  ) : null;
}

const styles = StyleSheet.create({
  nu: { padding: 0, includeFontPadding: false },
  saisie: { outlineWidth: 0, outlineStyle: 'solid' },
});
