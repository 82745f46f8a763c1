import { type LinkOptions, ouvrirDansLeNavigateur, ouvrirLien } from '#/core/links/openLink';
import { useColors } from '#/design/theme/useTheme';

/** Opens what a member taps, in the colours of the app. */
export function useOuvrirLien() {
  const { brand, role } = useColors();
  const toolbar = brand.dark;
  const controls = role.accentText;
  return {
    ouvrirLien: (address: string, options?: LinkOptions) => ouvrirLien(address, { toolbar, controls }, options),
    ouvrirDansLeNavigateur: (address: string) => ouvrirDansLeNavigateur(address, { toolbar, controls }),
  };
}
