import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDoor } from '#/core/navigation/doors';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { useUserId } from '#/features/auth/useAuth';
import type { GroupActivityItem, GroupEvent } from '#/features/leagues/activity';
import { normaliserVisibilite } from '#/features/leagues/betVisibility';
import { mouvementsAffiches } from '#/features/leagues/figures';
import type { Group } from '#/features/leagues/group';
import { useLeagueBetSheet } from '#/features/leagues/page/bet/useLeagueBetSheet';
import { LeagueList } from '#/features/leagues/page/frame/LeagueList';
import { ChipStrip } from '#/features/leagues/page/kit/ChipStrip';
import { Placeholders } from '#/features/leagues/page/kit/Placeholders';
import { PuceLigue } from '#/features/leagues/page/kit/PuceLigue';
import { isUnread, SectionFailure } from '#/features/leagues/page/kit/SectionFailure';
import { eventIdOf } from '#/features/leagues/page/leagueEvent';
import { useLeagueBettors } from '#/features/leagues/page/useLeagueBettors';
import { useNextPage } from '#/ui/lists/useNextPage';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { type ActivityEntry, ActivityRow } from './ActivityRow';
import { type AutoLoadMemory, suiteAutomatique } from './autoLoad';
import { useGroupActivityOverview } from './useGroupActivityOverview';

/** The latest bets, or the events in one of their orders. */
const VIEWS = ['mouvements', 'recent', 'mostStaked', 'closingSoon'] as const;
type ActivityView = (typeof VIEWS)[number];

const keyOf = ({ key }: ActivityEntry) => key;
const typeOf = ({ type }: ActivityEntry) => type;

const eventEntry = (event: GroupEvent): ActivityEntry => ({ type: 'event', key: eventIdOf(event) ?? '', event });

const movementEntry = (movement: GroupActivityItem, place: number, all: GroupActivityItem[]): ActivityEntry => ({
  type: 'movement',
  key: movement.id,
  movement,
  isFirst: place === 0,
  isLast: place === all.length - 1,
});

export function ActivityTab({ group, maintenant }: { group: Group; maintenant: number }) {
  const { t } = useTranslation();
  const myId = useUserId();
  const [vue, setView] = useState<ActivityView>('mouvements');
  const showsMovements = vue === 'mouvements';
  const activity = useGroupActivityOverview(group.id, showsMovements ? 'recent' : vue);
  const { events, movements, pagesChargees: pages, isFetching, isPlaceholderData, isFetchNextPageError } = activity;
  const bettorsOn = useLeagueBettors(group.id);
  const { betOn, sheet } = useLeagueBetSheet(group);
  const toEvent = useDoor('EventDetail');

  const visibility = normaliserVisibilite(group.betVisibility);
  const rows = showsMovements
    ? mouvementsAffiches(movements, visibility, myId).map(movementEntry)
    : events.map(eventEntry);
  const reste = showsMovements ? activity.resteMouvements : activity.resteEvenements;
  const visibles = rows.length;
  const isAtRest = pages > 0 && !isFetching && !isPlaceholderData;

  const memory = useRef<AutoLoadMemory>(undefined);
  const { fetchNextPage } = activity;
  const next = useNextPage({ ...activity, hasNextPage: reste, isFetching: !isAtRest }, vue);
  useEffect(() => {
    if (!isAtRest) return;
    const { suivant, charger } = suiteAutomatique(memory.current, { vue, pages, visibles, reste });
    memory.current = suivant;
    if (charger) void fetchNextPage();
  }, [isAtRest, vue, pages, visibles, reste, fetchNextPage]);

  const openEvent = (eventId: string | undefined) => {
    if (eventId) toEvent({ eventId });
  };

  const footer = () => {
    const titre = t('refonteV2.ligue.activitePanneTitre');
    if (isUnread(activity)) return <SectionFailure query={activity} titre={titre} />;
    if (isFetchNextPageError) return <SectionFailure query={{ ...activity, refetch: fetchNextPage }} titre={titre} />;
    if (pages === 0 || activity.isFetchingNextPage)
      return <Placeholders count={3} hauteur={showsMovements ? 56 : 148} />;
    if (visibles > 0) return null;
    return (
      <EtatV2
        compact
        icone="stats-chart"
        phrase={t('refonteV2.ligue.activiteVideTexte')}
        titre={t('refonteV2.ligue.activiteVideTitre')}
        type="vide"
      />
    );
  };

  return (
    <>
      <LeagueList
        data={rows}
        keyOf={keyOf}
        ListFooterComponent={<View style={visibles > 0 && styles.footer}>{footer()}</View>}
        ListHeaderComponent={
          <View style={styles.views}>
            <ChipStrip>
              {VIEWS.map((view) => (
                <PuceLigue
                  choisie={view === vue}
                  key={view}
                  libelle={t(`refonteV2.ligue.vues.${view}`)}
                  onPress={() => setView(view)}
                  testID={`ligue-vue-${view}`}
                />
              ))}
            </ChipStrip>
          </View>
        }
        onEndReached={next.onEndReached}
        Row={ActivityRow}
        shared={{
          visibility,
          maintenant,
          bettorsOn,
          openEvent,
          betOn,
        }}
        testID="ligue-activite"
        typeOf={typeOf}
      />
      {sheet}
    </>
  );
}

const styles = StyleSheet.create({ views: { marginBottom: ESPACES_V2.m }, footer: { marginTop: ESPACES_V2.m } });
