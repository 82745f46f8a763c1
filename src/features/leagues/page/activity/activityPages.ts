import type { InfiniteData } from '@tanstack/react-query';
import type { GroupActivityItem, GroupActivityPage, GroupEvent } from '#/features/leagues/activity';
import { type ActivitySort, getGroupActivityOverview } from '#/features/leagues/activityApi';
import { eventIdOf } from '#/features/leagues/page/leagueEvent';

/** Where each of the two lists goes on. One that has ended stays ended. */
export interface ActivityPageParam {
  eventsFinis: boolean;
  mouvementsFinis: boolean;
  eventsCursor?: string | undefined;
  movementsCursor?: string | undefined;
}

type Asked = ActivityPageParam | undefined;

export function pageSuivanteActivite(page: GroupActivityPage, asked: Asked): Asked {
  const eventsFinis = asked?.eventsFinis || !page.hasMoreEvents;
  const mouvementsFinis = asked?.mouvementsFinis || !page.hasMoreMovements;
  if (eventsFinis && mouvementsFinis) return undefined;
  return {
    eventsFinis,
    mouvementsFinis,
    ...(!eventsFinis && { eventsCursor: page.eventsCursor }),
    ...(!mouvementsFinis && { movementsCursor: page.movementsCursor }),
  };
}

export function sansListesFinies(page: GroupActivityPage, asked: Asked): GroupActivityPage {
  if (!asked?.eventsFinis && !asked?.mouvementsFinis) return page;
  return {
    ...page,
    ...(asked.eventsFinis && { events: [], eventsCursor: undefined, hasMoreEvents: false }),
    ...(asked.mouvementsFinis && { movements: [], movementsCursor: undefined, hasMoreMovements: false }),
  };
}

/** The server always serves both lists: of one that has ended it is asked for a single item, which is dropped. */
export async function loadActivityPage(groupId: string, sort: ActivitySort, asked: Asked) {
  const page = await getGroupActivityOverview(groupId, {
    sort,
    eventsCursor: asked?.eventsCursor,
    movementsCursor: asked?.movementsCursor,
    eventsLimit: asked?.eventsFinis ? 1 : undefined,
    movementsLimit: asked?.mouvementsFinis ? 1 : undefined,
  });
  return sansListesFinies(page, asked);
}

export function evenementsSansDoublon(events: readonly GroupEvent[]) {
  const seen = new Set<string>();
  return events.filter((event) => {
    const id = eventIdOf(event);
    return !id || (!seen.has(id) && seen.add(id));
  });
}

export function idsUniquesSurLesPages(movements: readonly GroupActivityItem[]) {
  const seen = new Map<string, number>();
  return movements.map((movement) => {
    const repeats = seen.get(movement.id) ?? 0;
    seen.set(movement.id, repeats + 1);
    return repeats === 0 ? movement : { ...movement, id: `${movement.id}~${repeats}` };
  });
}

export type ActivityPages = InfiniteData<GroupActivityPage, Asked>;

export function flattenActivity(data: ActivityPages | undefined) {
  const pages = data?.pages ?? [];
  const last = pages.at(-1);
  const next = last && pageSuivanteActivite(last, data?.pageParams.at(-1));
  return {
    events: evenementsSansDoublon(pages.flatMap(({ events }) => events)),
    movements: idsUniquesSurLesPages(pages.flatMap(({ movements }) => movements)),
    resteEvenements: next?.eventsFinis === false,
    resteMouvements: next?.mouvementsFinis === false,
    pagesChargees: pages.length,
  };
}
