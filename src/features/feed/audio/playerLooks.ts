import type { ViewStyle } from 'react-native';
import type { Palette } from '#/design/palette/palette';
import type { RefonteV2Colors } from '#/design/tokens/colorSets';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { contour } from '#/design/tokens/surfaceStyles';

export type PlayerVariant = 'default' | 'compact' | 'v2';

const SIZES = {
  default: { thumb: 12, track: 24, button: 34, icon: 18, time: 32, padding: ESPACES_V2.s },
  compact: { thumb: 10, track: 20, button: 26, icon: 14, time: 28, padding: ESPACES_V2.xs },
  v2: { thumb: 12, track: 24, button: 36, icon: 18, time: 32, padding: ESPACES_V2.s },
};

export function playerLook(variant: PlayerVariant, { brand, text }: Palette, p: RefonteV2Colors) {
  const sizes = SIZES[variant];
  const shape: ViewStyle = { padding: sizes.padding, borderRadius: RAYONS_V2.rond };
  if (variant === 'v2') {
    const bar = { ...shape, minHeight: 48, backgroundColor: p.carte };
    return { ...sizes, bar, ink: p.texte, quiet: p.texteSecondaire, line: p.piste, disc: p.encre, onDisc: p.surEncre };
  }
  const bar = { ...shape, backgroundColor: brand.dark, ...contour(p.filet) };
  return {
    ...sizes,
    bar,
    ink: text.main,
    quiet: text.secondary,
    line: p.piste,
    disc: text.main,
    onDisc: text.inverse,
  };
}

export type PlayerLook = ReturnType<typeof playerLook>;
