declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /** `sort` in the server's words: "closing-soon", "most-bettors", "recent". */
      PopularEvents: { category?: string; sort?: string } | undefined;
      EventDetail: { eventId: string; onglet?: 'chat' | 'wall' };
      SearchScreen: undefined;
    }
  }
}

export {};
