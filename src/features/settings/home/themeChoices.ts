import type { ThemeMode } from '#/design/theme/useTheme';
import type { Choice } from '#/ui/settingsKit/rows/choices';

export const THEME_CHOICES = [
  { valeur: 'system', cle: 'settings.theme.system', cleAide: 'settings.theme.systemHelp' },
  { valeur: 'light', cle: 'settings.theme.light' },
  { valeur: 'dark', cle: 'settings.theme.dark' },
] as const satisfies Choice<ThemeMode>[];
