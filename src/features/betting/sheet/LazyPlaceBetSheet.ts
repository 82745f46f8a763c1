import { lazyWithPreload } from '#/ui/lazy/lazyWithPreload';
import { withSuspense } from '#/ui/lazy/withSuspense';

/** For pages that the start loads. */
export const LazyPlaceBetSheet = withSuspense(
  lazyWithPreload(() => import('./PlaceBetSheet'), 'PlaceBetSheet'),
  null,
);
