import type { ViewToken } from '@shopify/flash-list';
import { useQueryClient } from '@tanstack/react-query';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type SharedValue, useAnimatedScrollHandler } from 'react-native-reanimated';
import { useSetVisiblePostIds } from '#/features/feed/audio/FeedAudioProvider';
import { itemKey } from '#/features/feed/cache/unifiedItems';
import type { FeedItem } from '#/features/feed/feedItem';
import { FiletDuFil } from '#/features/feed/lists/FiletDuFil';
import type { SceneProps } from '#/features/social/sceneProps';
import { DISMISS_ON_DRAG } from '#/ui/lists/dismissOnDrag';
import { LongList, type LongListProps, type LongListRef } from '#/ui/lists/LongList';
import { FeedRow, type FeedRowShared, rowTypeOf } from './FeedRow';
import { getSavedScrollOffset, setSavedScrollOffset } from './savedScrollOffset';
import { watchVisibleRows } from './watchVisibleRows';

const VISIBLE = { viewAreaCoveragePercentThreshold: 50 };
const HOLDS_ITS_PLACE = { disabled: false };
const SHOWS_THE_TOP = { disabled: true };
const CONTENT = { paddingBottom: 164 };

/** A klash has edges of its own. */
function Separator({ leadingItem, trailingItem }: { leadingItem?: FeedItem; trailingItem?: FeedItem }) {
  const isBesideKlash = leadingItem?.type === 'wallbet' || trailingItem?.type === 'wallbet';
  return isBesideKlash ? null : <FiletDuFil />;
}

export interface FeedListHandle {
  toTop: () => void;
}

type Passed = 'onEndReached' | 'refreshControl' | `List${'Header' | 'Footer' | 'Empty'}Component`;

interface Props
  extends Pick<LongListProps<FeedItem, FeedRowShared>, Passed>,
    Pick<SceneProps, 'onScrollWorklet' | 'onScrollEndWorklet'> {
  ref: Ref<FeedListHandle>;
  rows: FeedItem[];
  shared: FeedRowShared;
  /** Follows how far the list is scrolled. */
  offset: SharedValue<number>;
}

export function FeedList({ ref, rows, shared, offset, onScrollWorklet, onScrollEndWorklet, ...passed }: Props) {
  const list = useRef<LongListRef<FeedItem>>(null);
  const client = useQueryClient();
  const setVisiblePostIds = useSetVisiblePostIds();
  const [watch] = useState(() => watchVisibleRows(client, setVisiblePostIds));
  const [startsAt] = useState(getSavedScrollOffset);
  // At the top, rows that are let in must be seen; further down, nothing may move what is being read.
  const [isAtTheTop, setAtTheTop] = useState(true);
  useImperativeHandle(ref, () => ({
    toTop: () => {
      setAtTheTop(true);
      list.current?.scrollToOffset({ offset: 0, animated: false });
    },
  }));
  const onScroll = useAnimatedScrollHandler({
    onScroll: ({ contentOffset }) => {
      offset.set(contentOffset.y);
      onScrollWorklet(contentOffset.y);
    },
    onEndDrag: () => onScrollEndWorklet(),
    onMomentumEnd: () => onScrollEndWorklet(),
  });

  const onViewableItemsChanged = ({ viewableItems }: { viewableItems: ViewToken<FeedItem>[] }) => {
    const indexes = viewableItems.flatMap(({ index }) => index ?? []);
    if (indexes.length > 0) setAtTheTop(indexes.includes(0));
    watch(rows, indexes, shared.posts.currentUserId);
    setSavedScrollOffset(list.current?.getAbsoluteLastScrollOffset() ?? 0);
  };
  const restore = () => {
    if (startsAt > 0) list.current?.scrollToOffset({ offset: startsAt, animated: false });
  };

  return (
    <LongList
      {...passed}
      contentContainerStyle={CONTENT}
      data={rows}
      ItemSeparatorComponent={Separator}
      keyboardDismissMode={DISMISS_ON_DRAG}
      keyOf={itemKey}
      maintainVisibleContentPosition={isAtTheTop ? SHOWS_THE_TOP : HOLDS_ITS_PLACE}
      onLoad={restore}
      onScroll={onScroll}
      onViewableItemsChanged={onViewableItemsChanged}
      Row={FeedRow}
      ref={list}
      shared={shared}
      testID="fil-liste"
      typeOf={rowTypeOf}
      viewabilityConfig={VISIBLE}
    />
  );
}
