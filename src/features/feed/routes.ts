declare global {
  namespace ReactNavigation {
    interface RootParamList {
      PostDetail: { postId: string };
      /** Without its "#". */
      Hashtag: { tag: string };
      SavedPosts: undefined;
      UserPosts: { userId: string; username: string };
    }
  }
}

export {};
