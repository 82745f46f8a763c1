import type { Post } from './post';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      PostDetail: { postId: string; post?: Post };
      /** Without its "#". */
      Hashtag: { tag: string };
      SavedPosts: undefined;
      UserPosts: { userId: string; username: string };
    }
  }
}
