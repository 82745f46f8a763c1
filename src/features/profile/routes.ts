declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /** `ami` is "1" in the link of a QR code: the page then offers to add the member. */
      FriendProfileScreen: { friendId: string; ami?: string | undefined };
      EditProfileScreen: { ouvrir?: 'email' } | undefined;
      StatsScreen: undefined;
    }
  }
}

export {};
