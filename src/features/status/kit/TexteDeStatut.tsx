import type { RefObject } from 'react';
import { type StyleProp, StyleSheet, type TextInputInstance, type TextInputProps, type TextStyle } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import type { RoleV2 } from '#/design/tokens/textRoles';
import { QUI_GRANDIT } from '#/ui/controls/champExtensible';
import { Saisie, type SaisieProps } from '#/ui/text/Saisie';
import { TexteV2 } from '#/ui/text/TexteV2';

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
export function SaisieDeStatut({ champ, style, ...props }: SaisieProps & { champ: ChampStatut }) {
  const { inputRef, valeur, ...transmis } = champ;
  return (
    <Saisie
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
  if (mode === 'ecriture' && champ) {
    return (
      <SaisieDeStatut
        champ={champ}
        cursorColor={p.vert}
        placeholderTextColor={p.texteTertiaire}
        style={[styles.nu, { color: couleur ?? p.texte }, boite]}
        typo={typo}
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
