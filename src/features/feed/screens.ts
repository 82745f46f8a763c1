import { type Ecrans, lazyScreen } from '#/ui/navigation/screenTable';

export const feedScreens = {
  PostDetail: lazyScreen(() => import('./detail/PostDetailScreen'), 'PostDetailScreen', { shape: 'detail' }),
  Hashtag: lazyScreen(() => import('./hashtag/HashtagScreen'), 'HashtagScreen'),
  SavedPosts: lazyScreen(() => import('./bookmarks/SavedPostsScreen'), 'SavedPostsScreen'),
  UserPosts: lazyScreen(() => import('./userPosts/UserPostsScreen'), 'UserPostsScreen'),
} satisfies Ecrans;
