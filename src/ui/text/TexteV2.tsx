import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { type RoleV2, styleTexteV2, TYPO_V2 } from '#/design/tokens/textRoles';
import { Text, type TextProps } from './Text';

export interface TexteV2Props extends Omit<TextProps, 'variant' | 'color'> {
  typo?: RoleV2;
  couleur?: string;
}

export function TexteV2({ typo = 'corps', couleur, style, ...rest }: TexteV2Props) {
  const { texte, sombre } = useRefonteV2();
  return (
    <Text
      {...rest}
      color={couleur ?? texte}
      style={[styleTexteV2(typo, sombre), style]}
      variant={TYPO_V2[typo].variante}
    />
  );
}
