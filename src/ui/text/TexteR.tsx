import { useRefonte } from '#/design/theme/ModeRefonte';
import { type Role, styleTexte, TYPO } from '#/design/tokens/textRoles';
import { type TextProps, useDrawnText } from './Text';

interface TexteRProps extends Omit<TextProps, 'variant' | 'color'> {
  typo?: Role;
  couleur?: string;
}

export function TexteR({ typo = 'corps', couleur, ...rest }: TexteRProps) {
  const { texte, sombre } = useRefonte();
  return useDrawnText({ ...rest, color: couleur ?? texte, variant: TYPO[typo].variante }, styleTexte(typo, sombre));
}
