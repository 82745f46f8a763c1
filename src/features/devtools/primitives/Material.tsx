import { View, type ViewProps } from 'react-native';
import { useColors } from '#/design/theme/useTheme';

interface MaterialProps extends ViewProps {
  /** How thick the glass is. Here all of them are drawn alike, without blur. */
  variant: 'ultraThin' | 'thin' | 'regular' | 'thick';
}

/** A hexadecimal colour with an opacity. Any other text comes back as it is. */
function hexToRgba(color: string, alpha: number): string {
  const digits = /^#(?:[0-9a-f]{3}){1,2}$/i.test(color) ? color.slice(1) : '';
  if (!digits) return color;
  const full = digits.length === 3 ? digits.replace(/./g, '$&$&') : digits;
  const [r, g, b] = [0, 2, 4].map((from) => Number.parseInt(full.slice(from, from + 2), 16));
  return `rgba(${r}, ${g}, ${b}, ${alpha})`;
}

export function Material({ variant: _variant, style, ...view }: MaterialProps) {
  const { brand } = useColors();
  return <View {...view} style={[{ backgroundColor: hexToRgba(brand.surface, 0.95) }, style]} />;
}
