import { useState } from 'react';
import { useUserId } from '#/features/auth/useAuth';
import type { Group } from '#/features/leagues/group';
import { useGroupMembers } from '#/features/leagues/leagueQueries';
import { isUnread } from '#/features/leagues/page/kit/SectionFailure';
import { courseDeLaSaison, projeterCourse, vueDuClassement } from '#/features/leagues/seasonRace';
import { useScoresDevin } from './useScoresDevin';

/** The race as this member may see it. */
export function useSeasonRace(group: Group) {
  const myId = useUserId();
  const members = useGroupMembers(group.id);
  const view = vueDuClassement(group.leaderboardVisibility, group.myRole);
  const runners = view === 'HIDDEN' ? [] : (members.data ?? []);
  const read = useScoresDevin(runners.map(({ userId }) => userId));
  const membersFailed = view !== 'HIDDEN' && isUnread(members);
  const chargement = view !== 'HIDDEN' && !membersFailed && (members.isPending || read.chargement);
  const [isOnShow, setIsOnShow] = useState(false);
  // It waits for all scores only at first: what is read later joins it. Cut from what could be read, the first three would
  // name members whose place the league hides.
  const isWithheld = (chargement && !isOnShow) || (view === 'TOP_3' && read.isIncomplete);
  const race = projeterCourse(view, courseDeLaSaison(runners, isWithheld ? {} : read.scores, myId));
  if (!isOnShow && race.coureurs.length > 0) setIsOnShow(true);
  return {
    view,
    race,
    chargement,
    enPanne: membersFailed || read.enPanne,
    relecture: members.isFetching || read.relecture,
    relancer: membersFailed ? () => void members.refetch() : read.relancer,
  };
}
