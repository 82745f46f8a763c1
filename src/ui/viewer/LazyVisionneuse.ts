import { lazyWithPreload } from '#/ui/lazy/lazyWithPreload';
import { withSuspense } from '#/ui/lazy/withSuspense';

/** Draw it only while it is open: its code is fetched with the first drawing. */
export const LazyVisionneuse = withSuspense(
  lazyWithPreload(() => import('./VisionneuseImages'), 'VisionneuseImages'),
  null,
);
