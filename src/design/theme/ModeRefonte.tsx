/*
 * Picks the redesigned colour set for a view: an enclosing ModeRefonte that names a mode decides
 * between dark and light, otherwise the theme's isDark does. Both exported hooks go through
 * useSombre, so they agree on darkness, and the V2 one also follows the contrast setting.
 */
import { createContext, type ReactNode, useContext } from 'react';
import { CLAIR, CLAIR_V2, CLAIR_V2_CONTRASTE, SOMBRE, SOMBRE_V2, SOMBRE_V2_CONTRASTE } from '#/design/tokens/colorSets';
import { useIsDark, useTheme } from './useTheme';

export type Mode = 'sombre' | 'clair';

const ModeContext = createContext<Mode | null | undefined>(null);

/** Holds the redesigned colours of what it encloses dark or light, whatever the theme. */
export const ModeRefonte = ({ mode, children }: { mode?: Mode | null; children: ReactNode }) => (
  <ModeContext value={mode}>{children}</ModeContext>
);

function useSombre() {
  const mode = useContext(ModeContext);
  const isDark = useIsDark();
  // Null and undefined both fall through to the theme, so a nested ModeRefonte without a mode
  // undoes an outer one.
  return mode ? mode === 'sombre' : isDark;
}

export const useRefonte = () => (useSombre() ? SOMBRE : CLAIR);

export function useRefonteV2() {
  const sombre = useSombre();
  if (useTheme().contrasteAccru) return sombre ? SOMBRE_V2_CONTRASTE : CLAIR_V2_CONTRASTE;
  return sombre ? SOMBRE_V2 : CLAIR_V2;
}
