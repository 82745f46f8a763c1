import type { StyleProp, ViewStyle } from 'react-native';
import { lazyWithPreload } from '#/ui/lazy/lazyWithPreload';
import { withSuspense } from '#/ui/lazy/withSuspense';
import { useAppUpdate } from './useAppUpdate';

const ReadyBanner = withSuspense(
  lazyWithPreload(() => import('./ReadyBanner'), 'ReadyBanner'),
  null,
);

/** Nothing until an update is downloaded; then it offers the restart. `style` gives it its place. */
export function BandeauMiseAJour({ style }: { style?: StyleProp<ViewStyle> }) {
  const { phase, apply } = useAppUpdate();
  return phase === 'ready' ? <ReadyBanner onApply={apply} style={style} /> : null;
}
