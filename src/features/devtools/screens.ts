import { type Ecrans, lazyScreen } from '#/ui/navigation/screenTable';

/** Pages for the people who build the app. The settings lead to them, and no start loads them. */
export const devScreens = {
  DevFlagsScreen: lazyScreen(() => import('./flags/DevFlagsScreen'), 'default'),
  DsGalleryScreen: lazyScreen(() => import('./boards/DsGalleryScreen'), 'default'),
  RefonteCatalogueScreen: lazyScreen(() => import('./catalogue/RefonteCatalogueScreen'), 'default'),
  RefonteV2GalerieScreen: lazyScreen(() => import('./galerie/RefonteV2GalerieScreen'), 'default'),
  PrimitivesDemoScreen: lazyScreen(() => import('./primitives/PrimitivesDemoScreen'), 'default'),
} satisfies Ecrans;
