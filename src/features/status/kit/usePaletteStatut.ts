import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { useTheme } from '#/design/theme/useTheme';
import { paletteStatutV2 } from '#/design/tokens/hues';

export const usePaletteStatut = () => paletteStatutV2(useRefonteV2().sombre, useTheme().contrasteAccru);
