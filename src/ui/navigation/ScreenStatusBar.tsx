import { NavigationBar } from 'expo-navigation-bar';
import { StatusBar, type StatusBarStyle } from 'expo-status-bar';
import { useAuPremierPlan } from '#/design/motion/useAuPremierPlan';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { useCouloirEnAvant } from '#/ui/corridor/CouloirSombre';

/**
 * The status bar of one screen, which may lie on a picture, and the system's buttons on the screen's own ground. Plain
 * ones would stay over the pages opened from it, since the screen stays mounted.
 */
export function ScreenStatusBar({ style }: { style: StatusBarStyle }) {
  const { sombre } = useRefonteV2();
  // The app lock, a window of its own, leaves the screen in front.
  const isOnDark = useCouloirEnAvant() || sombre;
  if (!useAuPremierPlan()) return null;
  return (
    <>
      <StatusBar style={style} />
      <NavigationBar style={isOnDark ? 'light' : 'dark'} />
    </>
  );
}
