import type { UseQueryResult } from '@tanstack/react-query';
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { type ScrollViewProps, StyleSheet, View } from 'react-native';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { useAuth } from '#/features/auth/useAuth';
import { useBottomPadding } from '#/features/progression/kit/PageScroll';
import { LongList, type LongListProps, type RowProps } from '#/ui/lists/LongList';
import { CarteRecompense } from './CarteRecompense';
import { EtatDeListeXp, useSourceState } from './EtatDeListeXp';
import { RangeeClassement } from './RangeeClassement';
import { XPHistoryItem } from './XPHistoryItem';
import type { LevelReward, XpHistoryEntry, XpLeaderboardEntry, XpProfile } from './xpApi';

interface TabProps<Item> {
  source: UseQueryResult<Item[]>;
  refreshControl: ScrollViewProps['refreshControl'];
}

type XpListProps<Item, Shared> = TabProps<Item> &
  Pick<LongListProps<Item, Shared>, 'Row' | 'shared' | 'keyOf' | 'ListFooterComponent'> & {
    name: 'history' | 'rewards' | 'leaderboard';
  };

function XpList<Item, Shared>({ name, source, ...list }: XpListProps<Item, Shared>) {
  const { t } = useTranslation();
  const state = useSourceState(source);
  const end = useBottomPadding();
  return (
    <LongList
      {...list}
      contentContainerStyle={{ ...end, paddingTop: name === 'history' ? ESPACES_V2.xs : ESPACES_V2.ml }}
      data={source.data}
      ListEmptyComponent={
        <EtatDeListeXp
          {...state}
          phrasePanne={t('xp.etats.phrasePanne')}
          phraseVide={t(`xp.etats.${name}.phraseVide`)}
          titrePanne={t(`xp.etats.${name}.panne`)}
          titreVide={t(`xp.etats.${name}.vide`)}
        />
      }
      // New gains come in on top, where they must be seen.
      maintainVisibleContentPosition={UNPINNED}
      tabIndex={0}
      testID={`xp-liste-${name}`}
    />
  );
}

const UNPINNED = { disabled: true };
const idOf = ({ id }: { id: string }) => id;
const userIdOf = ({ userId }: XpLeaderboardEntry) => userId;

const GainRow = memo(function GainRow({ item, shared }: RowProps<XpHistoryEntry, { now: number; firstId?: string }>) {
  return <XPHistoryItem maintenant={shared.now} premiere={item.id === shared.firstId} transaction={item} />;
});

export function HistoryList({ now, ...tab }: TabProps<XpHistoryEntry> & { now: number }) {
  const firstId = tab.source.data?.[0]?.id;
  return <XpList {...tab} keyOf={idOf} name="history" Row={GainRow} shared={{ now, firstId }} />;
}

const RewardRow = memo(function RewardRow({ item }: RowProps<LevelReward>) {
  return <CarteRecompense recompense={item} />;
});

export const RewardList = (tab: TabProps<LevelReward>) => (
  <XpList {...tab} keyOf={idOf} name="rewards" Row={RewardRow} />
);

type Places = Partial<Record<'myId' | 'firstId' | 'lastId', string>>;

const PlaceRow = memo(function PlaceRow({ item, shared }: RowProps<XpLeaderboardEntry, Places>) {
  const { userId } = item;
  return (
    <RangeeClassement
      derniere={userId === shared.lastId}
      entree={item}
      moi={userId === shared.myId}
      premiere={userId === shared.firstId}
    />
  );
});

/** A member who stands below the last row finds their own place under it. */
export function LeaderboardList({ xp, ...tab }: TabProps<XpLeaderboardEntry> & { xp: XpProfile | undefined }) {
  const { user } = useAuth();
  const rows = tab.source.data ?? [];
  const places = { myId: user?.id, firstId: rows[0]?.userId, lastId: rows.at(-1)?.userId };
  const isMissing = rows.length > 0 && !rows.some(({ userId }) => userId === user?.id);
  const ownPlace =
    isMissing && user && xp?.rank ? (
      <View style={styles.ownPlace}>
        <RangeeClassement
          derniere
          entree={{
            userId: user.id,
            username: user.username,
            avatarUrl: user.avatarUrl,
            level: xp.level ?? 1,
            totalXP: xp.totalXP ?? 0,
            rank: xp.rank,
          }}
          moi
          premiere
        />
      </View>
    ) : null;
  return (
    <XpList
      {...tab}
      keyOf={userIdOf}
      ListFooterComponent={ownPlace}
      name="leaderboard"
      Row={PlaceRow}
      shared={places}
    />
  );
}

const styles = StyleSheet.create({ ownPlace: { marginTop: ESPACES_V2.ml } });
