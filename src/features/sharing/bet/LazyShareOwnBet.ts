import { lazyWithPreload } from '#/ui/lazy/lazyWithPreload';
import { withSuspense } from '#/ui/lazy/withSuspense';

export const LazyShareOwnBet = withSuspense(
  lazyWithPreload(() => import('./ShareOwnBet'), 'ShareOwnBet'),
  null,
);
