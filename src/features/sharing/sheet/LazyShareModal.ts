import { lazyWithPreload } from '#/ui/lazy/lazyWithPreload';
import { withSuspense } from '#/ui/lazy/withSuspense';

export const LazyShareModal = withSuspense(
  lazyWithPreload(() => import('./ShareModal'), 'ShareModal'),
  null,
);
