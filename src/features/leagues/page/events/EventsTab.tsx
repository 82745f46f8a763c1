import type { UseQueryResult } from '@tanstack/react-query';
import { memo, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { RAYONS_V2 } from '#/design/tokens/layout';
import type { GroupEvent } from '#/features/leagues/activity';
import { type BetVisibility, normaliserVisibilite } from '#/features/leagues/betVisibility';
import { evenementsOuverts, partLigueA } from '#/features/leagues/figures';
import type { Group } from '#/features/leagues/group';
import { useLeagueBetSheet } from '#/features/leagues/page/bet/useLeagueBetSheet';
import { LeagueList } from '#/features/leagues/page/frame/LeagueList';
import { Placeholders } from '#/features/leagues/page/kit/Placeholders';
import { isUnread } from '#/features/leagues/page/kit/SectionFailure';
import { eventIdOf, withAllowedAmounts } from '#/features/leagues/page/leagueEvent';
import { useLeagueBettors } from '#/features/leagues/page/useLeagueBettors';
import type { RowProps } from '#/ui/lists/LongList';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { CarteEvenementLigue } from './CarteEvenementLigue';
import { EventFilters } from './EventFilters';
import { useEventFilters } from './useEventFilters';

interface Shared {
  bettorsOn: ReturnType<typeof useLeagueBettors>;
  visibility: BetVisibility;
  maintenant: number;
  onPress: (event: GroupEvent) => void;
}

const EventRow = memo(function EventRow({ item, shared }: RowProps<GroupEvent, Shared>) {
  return (
    <CarteEvenementLigue
      event={withAllowedAmounts(item, shared.visibility, shared.maintenant)}
      maintenant={shared.maintenant}
      onPress={shared.onPress}
      parieurs={shared.bettorsOn(eventIdOf(item))}
    />
  );
});

const keyOf = (event: GroupEvent) => eventIdOf(event) ?? '';
const typeOf = (event: GroupEvent) => (partLigueA(event) === null ? 'plain' : 'split');

export const EventsSkeleton = () => (
  <Placeholders count={2} hauteur={148}>
    <SqueletteV2 hauteur={36} largeur="70%" rayon={RAYONS_V2.puce} />
  </Placeholders>
);

function NoEvents({ query, areFiltered }: { query: UseQueryResult<GroupEvent[]>; areFiltered: boolean }) {
  const { t } = useTranslation();
  if (isUnread(query)) {
    return (
      <EtatV2
        action={query.isFetching ? undefined : { libelle: t('common.retry'), onPress: () => query.refetch() }}
        compact
        phrase={t('refonteV2.ligue.panneTexte')}
        titre={t('refonteV2.ligue.evenementsPanneTitre')}
        type="erreur"
      />
    );
  }
  if (query.isLoading) return <EventsSkeleton />;
  if (areFiltered) return <EtatV2 compact titre={t('groups.noMatchingEvents')} type="vide" />;
  return (
    <EtatV2
      compact
      icone="calendar-outline"
      phrase={t('refonteV2.ligue.evenementsVideTexte')}
      titre={t('refonteV2.ligue.evenementsVideTitre')}
      type="vide"
    />
  );
}

interface Props {
  groupId: string;
  group: Group;
  eventsQuery: UseQueryResult<GroupEvent[]>;
  maintenant: number;
  /** Stands under the list. */
  pied: ReactNode;
}

export function EventsTab({ groupId, group, eventsQuery, maintenant, pied }: Props) {
  const open = evenementsOuverts(eventsQuery.data);
  const filters = useEventFilters(open);
  const bettorsOn = useLeagueBettors(groupId);
  const { betOn, sheet } = useLeagueBetSheet(group);
  const visibility = normaliserVisibilite(group.betVisibility);
  return (
    <>
      <LeagueList
        data={filters.listed}
        folds={filters.search !== null}
        keyOf={keyOf}
        ListEmptyComponent={<NoEvents areFiltered={open.length > 0} query={eventsQuery} />}
        ListFooterComponent={eventsQuery.isLoading ? null : <View>{pied}</View>}
        ListHeaderComponent={open.length > 0 ? <EventFilters filters={filters} /> : null}
        Row={EventRow}
        shared={{ bettorsOn, visibility, maintenant, onPress: betOn }}
        testID="ligue-evenements"
        typeOf={typeOf}
      />
      {sheet}
    </>
  );
}
