/*
 * Recolours part of the tree by placing a new ThemeContext value around it. Each exported region
 * chooses a palette pair from the enclosing theme's darkness and contrast, and Region merges it
 * over that theme. Regions nest, and the nearest one decides what useTheme returns.
 */
import { type ReactNode, useMemo } from 'react';
import {
  type ObsidianPalette,
  obsidienneDarkGris,
  obsidienneDarkGrisContraste,
  obsidienneDarkMur,
  obsidienneDarkMurContraste,
  obsidienneLightAccueil,
  obsidienneLightAccueilContraste,
} from '#/design/palette/obsidian';
import {
  type Palette,
  v2ColorsDarkGris,
  v2ColorsDarkGrisContraste,
  v2ColorsDarkMur,
  v2ColorsDarkMurContraste,
  v2ColorsLightAccueil,
  v2ColorsLightAccueilContraste,
} from '#/design/palette/shapes';
import { selectPalette, selectPaletteV2 } from './selectPalette';
import { looks, ThemeContext, useTheme } from './useTheme';

interface Props {
  children: ReactNode;
}

interface ColorsProps extends Props {
  colors: Palette;
  paletteV2: ObsidianPalette;
  isDark: boolean;
}

/** The enclosing theme in other colours. */
function Region({ colors, paletteV2, isDark, children }: ColorsProps) {
  const theme = useTheme();
  // The spread order matters: looks must come last to replace the enclosing colours, shadows and
  // glass card. Mode, setTheme, toggleTheme, themeReady and contrast pass through, so a switch
  // made inside a region still acts on the whole app.
  const value = useMemo(() => ({ ...theme, ...looks(colors, isDark, paletteV2) }), [theme, colors, isDark, paletteV2]);
  return <ThemeContext value={value}>{children}</ThemeContext>;
}

/** The plain colours of a darkness, whatever the regions around chose. */
function Standard({ isDark, children }: Props & { isDark: boolean }) {
  // Contrast is taken from the enclosing theme, so a forced dark panel still follows the system
  // setting.
  const { contrasteAccru } = useTheme();
  return (
    <Region
      colors={selectPalette(isDark, contrasteAccru)}
      paletteV2={selectPaletteV2(isDark, contrasteAccru)}
      isDark={isDark}
    >
      {children}
    </Region>
  );
}

/** For panels that are dark in both modes. */
export const ForcedDarkTheme = ({ children }: Props) => <Standard isDark>{children}</Standard>;

/** Back to the standard colours inside a region that changed them. */
export const ThemeStandard = ({ children }: Props) => <Standard isDark={useTheme().isDark}>{children}</Standard>;

/**
 * The wrapper object may be new, but its palettes are constants, and Region's memo compares those.
 */
const accueil = (contrast: boolean) =>
  contrast
    ? { colors: v2ColorsLightAccueilContraste, paletteV2: obsidienneLightAccueilContraste }
    : { colors: v2ColorsLightAccueil, paletteV2: obsidienneLightAccueil };

/** The home page, white by day. */
export function ThemeFondBlanc({ children }: Props) {
  const { colors, isDark, contrasteAccru } = useTheme();
  // By night the enclosing colors are kept and paletteV2 is the plain dark one; by day both come
  // from the home page's own pair.
  const own = isDark ? { colors, paletteV2: selectPaletteV2(true, contrasteAccru) } : accueil(contrasteAccru);
  return (
    <Region {...own} isDark={isDark}>
      {children}
    </Region>
  );
}

const social = {
  page: { colors: v2ColorsDarkGris, paletteV2: obsidienneDarkGris },
  mur: { colors: v2ColorsDarkMur, paletteV2: obsidienneDarkMur },
};
/**
 * Typed after social so that both tables have the same regions and can be indexed alike.
 */
const socialContraste: typeof social = {
  page: { colors: v2ColorsDarkGrisContraste, paletteV2: obsidienneDarkGrisContraste },
  mur: { colors: v2ColorsDarkMurContraste, paletteV2: obsidienneDarkMurContraste },
};

/** The social page, grey by night; its wall stands one shade above. */
export function ThemeFondGris({ region = 'page', children }: Props & { region?: 'page' | 'mur' }) {
  const { colors, paletteV2, isDark, contrasteAccru } = useTheme();
  // By day the enclosing pair is passed on unchanged, so region makes a difference only in the
  // dark.
  const own = isDark ? (contrasteAccru ? socialContraste : social)[region] : { colors, paletteV2 };
  return (
    <Region {...own} isDark={isDark}>
      {children}
    </Region>
  );
}
