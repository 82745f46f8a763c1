import { type ComponentType, Suspense } from 'react';
import { LazyScreenFallback, type ScreenShape } from './LazyScreenFallback';
import type { Preloadable } from './lazyWithPreload';

/**
 * Makes a lazily loaded screen one that a route can name:
 *
 *   export const LazyShop = withSuspense(lazyWithPreload(() => import('./ShopScreen')));
 *
 * The feature that owns the screen lists it so; whoever leads there calls `LazyShop.preload()` a moment before.
 */
export function withSuspense<Props extends object>(screen: Preloadable<Props>, shape: ScreenShape = 'list') {
  const Screen = screen as unknown as ComponentType<Props>;
  // biome-ignore lint/correctness/noComponentHookFactories: called once a screen, when its module loads.
  const LazyScreen = (props: Props) => (
    <Suspense fallback={<LazyScreenFallback variant={shape} />}>
      <Screen {...props} />
    </Suspense>
  );
  return Object.assign(LazyScreen, { preload: screen.preload });
}
