import { useRefonte } from '#/design/theme/ModeRefonte';
import { type Role, styleTexte, TYPO } from '#/design/tokens/textRoles';
import { Text, type TextProps } from './Text';

interface TexteRProps extends Omit<TextProps, 'variant' | 'color'> {
  typo?: Role;
  couleur?: string;
}

export function TexteR({ typo = 'corps', couleur, style, ...rest }: TexteRProps) {
  const { texte, sombre } = useRefonte();
  return (
    <Text {...rest} color={couleur ?? texte} style={[styleTexte(typo, sombre), style]} variant={TYPO[typo].variante} />
  );
}
