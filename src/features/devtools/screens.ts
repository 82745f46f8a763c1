import { type Ecrans, lazyScreen } from '#/ui/navigation/screenTable';

/** Pages for the people who build the app. No build for members reaches them, and no start loads them. */
export const devScreens = {
  RefonteCatalogueScreen: lazyScreen(() => import('./catalogue/RefonteCatalogueScreen'), 'default'),
  RefonteV2GalerieScreen: lazyScreen(() => import('./galerie/RefonteV2GalerieScreen'), 'default'),
  PrimitivesDemoScreen: lazyScreen(() => import('./primitives/PrimitivesDemoScreen'), 'default'),
} satisfies Ecrans;
