import type { ViewToken } from '@shopify/flash-list';
import { useQueryClient } from '@tanstack/react-query';
import type { ReactElement } from 'react';
import { type SharedValue, useAnimatedScrollHandler } from 'react-native-reanimated';
import { queryKeys } from '#/core/cache/queryKeys';
import { usePostHandlers } from '#/features/feed/actions/usePostHandlers';
import { playerIdsOf, useSetVisiblePostIds } from '#/features/feed/audio/FeedAudioProvider';
import { useListEnd } from '#/features/feed/lists/FeedPage';
import { useKlashHandlers } from '#/features/feed/screen/useKlashHandlers';
import { LongList } from '#/ui/lists/LongList';
import { NextPageFooter } from '#/ui/lists/NextPageFooter';
import { TirerPourActualiser } from '#/ui/lists/TirerPourActualiser';
import { usePullToRefresh } from '#/ui/lists/usePullToRefresh';
import { ContexteOngletsDuJoueur } from './OngletsDuJoueur';
import { cellType, PlayerCell, SeparateurDuProfil } from './PlayerCell';
import type { CelluleDOnglet } from './playerTabs';
import { usePlayerTabs } from './usePlayerTabs';

interface Props {
  userId: string;
  pseudo: string;
  header: ReactElement;
  /** After the last cell of a tab. */
  end: ReactElement | null;
  defilement: SharedValue<number>;
}

const keyOf = ({ cle }: CelluleDOnglet) => cle;
/** The header grows when the profile comes: the page must stay at its top, not follow the first cell. */
const STAYS_PUT = { disabled: true };

/** A player's page as one list: the header, then the cells of the open tab. */
export function PlayerList({ userId, pseudo, header, end, defilement }: Props) {
  const client = useQueryClient();
  const listEnd = useListEnd();
  const setVisiblePostIds = useSetVisiblePostIds();
  const { tabs, cells, reload, next } = usePlayerTabs(userId);
  const { handlers: posts, maintenant, sheets: postSheets } = usePostHandlers();
  const { handlers: klashs, sheets: klashSheets } = useKlashHandlers();
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => defilement.set(contentOffset.y));

  const pull = usePullToRefresh(() => {
    const { follow, predictions, profile } = queryKeys;
    const keys = [profile.public(userId), follow.status(userId), follow.counts(userId), predictions.userTier(userId)];
    return Promise.all([reload(), ...keys.map((queryKey) => client.invalidateQueries({ queryKey }))]);
  });
  const tellVisible = ({ viewableItems }: { viewableItems: ViewToken<CelluleDOnglet>[] }) =>
    setVisiblePostIds(
      new Set(viewableItems.flatMap(({ item }) => (item?.genre === 'publication' ? playerIdsOf(item.post.id) : []))),
    );

  return (
    <ContexteOngletsDuJoueur value={tabs}>
      <LongList
        contentContainerStyle={listEnd}
        data={cells}
        ItemSeparatorComponent={SeparateurDuProfil}
        keyOf={keyOf}
        ListFooterComponent={next?.hasNextPage ? <NextPageFooter next={next} /> : end}
        ListHeaderComponent={header}
        maintainVisibleContentPosition={STAYS_PUT}
        onEndReached={next?.onEndReached}
        onScroll={onScroll}
        onViewableItemsChanged={tellVisible}
        Row={PlayerCell}
        refreshControl={<TirerPourActualiser {...pull} />}
        shared={{ posts, klashs, maintenant, pseudo, reload: () => void reload() }}
        testID="profil-autre-liste"
        typeOf={cellType}
      />
      {postSheets}
      {klashSheets}
    </ContexteOngletsDuJoueur>
  );
}
