import { StatusBar } from 'expo-status-bar';
import type { ComponentType, ReactNode } from 'react';
import { obsidienneDark } from '#/design/palette/obsidian';
import { ForcedDarkTheme } from '#/design/theme/ThemeProvider';

/** The one ground of all that a visitor meets before the tabs, whatever theme the member chose. */
export const COULOIR_NOIR = obsidienneDark.canvas;

export const CouloirSombre = ({ children }: { children: ReactNode }) => (
  <ForcedDarkTheme>
    <StatusBar style="light" />
    {children}
  </ForcedDarkTheme>
);

export function avecCouloirSombre<Props extends object>(Ecran: ComponentType<Props>): ComponentType<Props> {
  const EcranDuCouloir = (props: Props) => (
    <CouloirSombre>
      <Ecran {...props} />
    </CouloirSombre>
  );
  EcranDuCouloir.displayName = `CouloirSombre(${Ecran.displayName || Ecran.name || 'Ecran'})`;
  return EcranDuCouloir;
}
