import { useObsidienne } from '#/design/theme/useTheme';
import type { AmountRole, ProseRole } from '#/design/tokens/typeScale';
import { Text, type TextProps } from '#/ui/text/Text';

interface RoleTextProps<Role> extends TextProps {
  typo: Role;
  /** `color` wins over it. */
  ink?: 'primary' | 'secondary' | 'tertiary';
}

export function Prose({ typo, ink = 'primary', color, style, ...props }: RoleTextProps<ProseRole>) {
  const { v2, type } = useObsidienne();
  return <Text {...props} color={color ?? v2.text[ink]} style={[type.text[typo], style]} />;
}

export function Figure({ typo, ink = 'primary', color, style, ...props }: RoleTextProps<AmountRole>) {
  const { v2, type } = useObsidienne();
  return (
    <Text
      numberOfLines={1}
      variant="amount"
      {...props}
      color={color ?? v2.text[ink]}
      style={[type.mono[typo], style]}
    />
  );
}
