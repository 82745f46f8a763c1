import { StatusBar, type StatusBarStyle } from 'expo-status-bar';
import { useAuPremierPlan } from '#/design/motion/useAuPremierPlan';

/** The status bar of one screen. A plain one would stay over the pages opened from it, since the screen stays mounted. */
export function ScreenStatusBar({ style }: { style: StatusBarStyle }) {
  return useAuPremierPlan() ? <StatusBar style={style} /> : null;
}
