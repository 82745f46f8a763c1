import { once } from '#/core/once';
import { lazyWithPreload } from '#/ui/lazy/lazyWithPreload';
import { withSuspense } from '#/ui/lazy/withSuspense';

/** Pages for the people who build the app. No build for members reaches them, and no start loads them. */
export const devScreens = {
  RefonteCatalogueScreen: {
    getComponent: once(() => withSuspense(lazyWithPreload(() => import('./catalogue/RefonteCatalogueScreen')))),
  },
  RefonteV2GalerieScreen: {
    getComponent: once(() => withSuspense(lazyWithPreload(() => import('./galerie/RefonteV2GalerieScreen')))),
  },
  PrimitivesDemoScreen: {
    getComponent: once(() => withSuspense(lazyWithPreload(() => import('./primitives/PrimitivesDemoScreen')))),
  },
};
