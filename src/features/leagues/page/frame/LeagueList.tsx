import { type ReactNode, useEffect, useRef } from 'react';
import { View } from 'react-native';
import { useAnimatedScrollHandler } from 'react-native-reanimated';
import { mouvementReduit } from '#/design/motion/useMouvementReduit';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { LongList, type LongListProps, type LongListRef } from '#/ui/lists/LongList';
import { TirerPourActualiser } from '#/ui/lists/TirerPourActualiser';
import { usePullToRefresh } from '#/ui/lists/usePullToRefresh';
import { usePageEnd } from '#/ui/pages/DetailPage';
import { useFolding } from './folding';

type Props<Item, Shared> = Omit<LongListProps<Item, Shared>, 'ref'> & {
  /** Folds the banner when it turns true, to leave the room to a keyboard. */
  folds?: boolean;
};

const LET_ROWS_MOVE = { disabled: true };

/** The list of one tab. It begins under the banner, as far folded as the last tab left it. */
export function LeagueList<Item, Shared = undefined>({ folds = false, ...list }: Props<Item, Shared>) {
  const { offset, range, room, refresh } = useFolding();
  const recycler = useRef<LongListRef<Item>>(null);
  const isPlaced = useRef(false);
  const pull = usePullToRefresh(refresh);
  const end = usePageEnd();
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    offset.set(Math.min(range, Math.max(0, contentOffset.y)));
  });

  const place = () => {
    if (!isPlaced.current) recycler.current?.scrollToOffset({ offset: offset.get(), animated: false });
    isPlaced.current = true;
  };

  useEffect(() => {
    if (folds) recycler.current?.scrollToOffset({ offset: range, animated: !mouvementReduit() });
  }, [folds, range]);

  return (
    <LongList
      {...list}
      contentContainerStyle={{ ...end, paddingTop: range + ESPACES_V2.ml, minHeight: room + range }}
      maintainVisibleContentPosition={LET_ROWS_MOVE}
      onContentSizeChange={place}
      onScroll={onScroll}
      ref={recycler}
      refreshControl={<TirerPourActualiser {...pull} progressViewOffset={range} />}
    />
  );
}

const NO_ROWS: never[] = [];
const NoRow = () => null;

/** For a tab that has no rows to recycle. */
export const LeagueSection = ({ children }: { children: ReactNode }) => (
  <LeagueList data={NO_ROWS} keyOf={String} ListHeaderComponent={<View>{children}</View>} Row={NoRow} />
);
