import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { type RoleV2, styleTexteV2, TYPO_V2 } from '#/design/tokens/textRoles';
import { type TextProps, useDrawnText } from './Text';

export interface TexteV2Props extends Omit<TextProps, 'variant' | 'color'> {
  typo?: RoleV2;
  couleur?: string;
}

export function TexteV2({ typo = 'corps', couleur, ...rest }: TexteV2Props) {
  const { texte, sombre } = useRefonteV2();
  return useDrawnText(
    { ...rest, color: couleur ?? texte, variant: TYPO_V2[typo].variante },
    styleTexteV2(typo, sombre),
  );
}
