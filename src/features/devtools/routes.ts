/**
 * Adds five screens to React Navigation's global parameter list, each opened without parameters.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      DevFlagsScreen: undefined;
      DsGalleryScreen: undefined;
      RefonteCatalogueScreen: undefined;
      RefonteV2GalerieScreen: undefined;
      PrimitivesDemoScreen: undefined;
    }
  }
}

/**
 * Makes this a module, which `declare global` requires.
 */
export {};
