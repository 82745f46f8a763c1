import type { ReactNode } from 'react';
import { ModeRefonte } from '#/design/theme/ModeRefonte';
import { ForcedDarkTheme } from '#/design/theme/subThemes';
import { ScreenStatusBar } from '#/ui/navigation/ScreenStatusBar';
import { EchelleEtendue } from '#/ui/text/textScale';

export const EnSombre = ({ children }: { children: ReactNode }) => (
  <ForcedDarkTheme>
    <ModeRefonte mode="sombre">{children}</ModeRefonte>
  </ForcedDarkTheme>
);

/** Viewer and composer alike, so that both draw a status the same. Dark: its white inks need a dark card. */
export const EcranDeStatut = ({ children }: { children: ReactNode }) => (
  <EnSombre>
    <ScreenStatusBar style="light" />
    <EchelleEtendue>{children}</EchelleEtendue>
  </EnSombre>
);
