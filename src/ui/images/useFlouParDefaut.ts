import { useThemeOptionnel } from '#/design/theme/useTheme';
import { FLOU_PAR_DEFAUT, FLOU_SOMBRE } from './blurhash';

/** What holds the place of a picture that has no stand-in of its own. */
export const useFlouParDefaut = () => (useThemeOptionnel()?.isDark ? FLOU_SOMBRE : FLOU_PAR_DEFAUT);
