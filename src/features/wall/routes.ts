declare global {
  namespace ReactNavigation {
    interface RootParamList {
      WallBetDetail: { wallBetId: string };
      PartagerKlash: { wallBetId: string };
      WallSearchScreen: undefined;
      WallPreviewScreen: undefined;
    }
  }
}

export {};
