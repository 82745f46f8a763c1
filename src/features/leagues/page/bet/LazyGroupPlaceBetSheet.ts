import { lazyWithPreload } from '#/ui/lazy/lazyWithPreload';
import { withSuspense } from '#/ui/lazy/withSuspense';

export const LazyGroupPlaceBetSheet = withSuspense(
  lazyWithPreload(() => import('./GroupPlaceBetSheet'), 'GroupPlaceBetSheet'),
  null,
);
