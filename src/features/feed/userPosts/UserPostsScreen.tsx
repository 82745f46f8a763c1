import { type RouteProp, useRoute } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { eachOnce } from '#/core/eachOnce';
import type { Routes } from '#/core/navigation/navigationRef';
import { FeedPage } from '#/features/feed/lists/FeedPage';
import { PostCardList } from '#/features/feed/lists/PostCardList';
import { useUserPosts } from '#/features/feed/queries/feedQueries';

export function UserPostsScreen() {
  const { t } = useTranslation();
  const { userId, username } = useRoute<RouteProp<Routes, 'UserPosts'>>().params;
  const query = useUserPosts(userId);
  return (
    <FeedPage testID="publications-screen" titre={t('feed.userPostsTitle', { username })}>
      <PostCardList
        empty={{
          icone: 'document-text-outline',
          titre: t('feed.userPostsEmptyTitle'),
          phrase: t('feed.userPostsEmptyBody'),
        }}
        key={userId}
        posts={eachOnce(query.data?.pages.flatMap(({ data }) => data) ?? [])}
        query={query}
        testID="publications-liste"
      />
    </FeedPage>
  );
}
