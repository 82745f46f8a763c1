import type { ViewToken } from '@shopify/flash-list';
import { memo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useIsOnline } from '#/core/network/useIsOnline';
import { PostCard } from '#/features/feed/actions/PostCard';
import type { PostHandlers } from '#/features/feed/actions/postHandlers';
import { usePostHandlers } from '#/features/feed/actions/usePostHandlers';
import { FeedAudioProvider, playerIdsOf, useSetVisiblePostIds } from '#/features/feed/audio/FeedAudioProvider';
import type { Post } from '#/features/feed/post';
import { BandeauFilV2 } from '#/ui/bars/BandeauFilV2';
import { LongList, type RowProps } from '#/ui/lists/LongList';
import { NextPageFooter } from '#/ui/lists/NextPageFooter';
import { TirerPourActualiser } from '#/ui/lists/TirerPourActualiser';
import { type PagedQuery, useNextPage } from '#/ui/lists/useNextPage';
import { EtatV2, type EtatV2Props } from '#/ui/sheets/EtatV2';
import { useListEnd } from './FeedPage';
import { FiletDuFil } from './FiletDuFil';
import { postRowType } from './postRowType';
import { SqueletteFilV2 } from './SqueletteFilV2';

interface Shared {
  handlers: PostHandlers;
  maintenant: number;
}

const Row = memo(function Row({ item, shared }: RowProps<Post, Shared>) {
  return <PostCard {...shared} post={item} />;
});

const keyOf = ({ id }: Post) => id;

interface Props {
  posts: Post[];
  query: PagedQuery & { isLoading: boolean; isError: boolean; refetch: () => Promise<unknown> };
  empty: Pick<EtatV2Props, 'icone' | 'titre' | 'phrase'>;
  /** In the place of the usual toggle. */
  onBookmark?: PostHandlers['bookmarkMutate'];
  testID: string;
}

function Cards({ posts, query, empty, onBookmark, testID }: Props) {
  const { t } = useTranslation();
  const isOnline = useIsOnline();
  const listEnd = useListEnd();
  const setVisiblePostIds = useSetVisiblePostIds();
  const { handlers, maintenant, sheets } = usePostHandlers();
  const next = useNextPage(query);
  const [isRefreshing, setRefreshing] = useState(false);
  const { data, isLoading, isError, isFetchNextPageError, refetch } = query;

  const retry = { libelle: t('common.retry'), onPress: () => void refetch() };
  const refresh = async () => {
    setRefreshing(true);
    await refetch();
    setRefreshing(false);
  };
  const tellVisible = ({ viewableItems }: { viewableItems: ViewToken<Post>[] }) =>
    setVisiblePostIds(new Set(viewableItems.flatMap(({ item }) => playerIdsOf(item.id))));

  const state: EtatV2Props = data
    ? { type: 'vide', ...empty }
    : {
        type: isOnline ? 'erreur' : 'horsLigne',
        titre: t('refonte.fil.publicationPanne'),
        phrase: t('refonte.fil.publicationPanneTexte'),
        action: retry,
      };
  const isOutdated = data && isError && !isFetchNextPageError;

  return (
    <>
      <LongList
        contentContainerStyle={listEnd}
        data={posts}
        ItemSeparatorComponent={FiletDuFil}
        keyOf={keyOf}
        ListEmptyComponent={isLoading ? <SqueletteFilV2 /> : <EtatV2 {...state} />}
        ListFooterComponent={<NextPageFooter next={next} />}
        ListHeaderComponent={isOutdated ? <BandeauFilV2 action={retry} inset texte={t('feed.listOutdated')} /> : null}
        // A card that is put back at the top must be seen.
        maintainVisibleContentPosition={FOLLOWS_THE_TOP}
        onEndReached={next.onEndReached}
        onViewableItemsChanged={tellVisible}
        Row={Row}
        refreshControl={<TirerPourActualiser onRefresh={refresh} refreshing={isRefreshing} />}
        shared={{ handlers: onBookmark ? { ...handlers, bookmarkMutate: onBookmark } : handlers, maintenant }}
        testID={testID}
        typeOf={postRowType}
      />
      {sheets}
    </>
  );
}

const FOLLOWS_THE_TOP = { disabled: true };

/** A paged list of post cards outside the feed, with its states and its sheets. */
export const PostCardList = (props: Props) => (
  <FeedAudioProvider>
    <Cards {...props} />
  </FeedAudioProvider>
);
