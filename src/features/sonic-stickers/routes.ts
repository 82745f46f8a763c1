declare global {
  namespace ReactNavigation {
    interface RootParamList {
      VideoToStickerScreen: undefined;
      CreateSonicStickerScreen: undefined;
      SonicStickerPacksMarket: undefined;
      /** `name` is the title until the pack has loaded. */
      SonicStickerPackDetailScreen: { packId: string; name?: string };
      /** `create` opens the dialog of a new pack. */
      MyPacks: { create?: boolean } | undefined;
      PackEditor: { packId: string };
    }
  }
}

export {};
