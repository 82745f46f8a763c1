import { RefonteCatalogueScreen } from './catalogue/RefonteCatalogueScreen';
import { RefonteV2GalerieScreen } from './galerie/RefonteV2GalerieScreen';
import PrimitivesDemoScreen from './primitives/PrimitivesDemoScreen';

/** Pages for the people who build the app. They are in no build for members. */
export const devScreens = {
  RefonteCatalogueScreen: { component: RefonteCatalogueScreen },
  RefonteV2GalerieScreen: { component: RefonteV2GalerieScreen },
  PrimitivesDemoScreen: { component: PrimitivesDemoScreen },
};
