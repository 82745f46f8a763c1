import type { LeagueBettor } from './figures';
import type { GroupMember, GroupRole } from './group';
import { type LeaderboardVisibility, normaliserVisibiliteClassement } from './policies';
import { isManager } from './rights';

export interface Runner extends LeagueBettor {
  score: number;
  /** Shared between equal scores. */
  rang: number;
}

export interface SeasonRace {
  coureurs: Runner[];
  moi: Runner | null;
  /** The nearest runner with a higher score. */
  devant: { pseudo: string; points: number } | null;
}

export function courseDeLaSaison(
  members: readonly Pick<GroupMember, 'userId' | 'username' | 'avatarUrl'>[],
  scores: Readonly<Record<string, number | undefined>>,
  myId: string | undefined,
): SeasonRace {
  const sorted = members
    .flatMap(({ userId, username, avatarUrl }) => {
      const score = scores[userId];
      return typeof score === 'number' ? { id: userId, pseudo: username, photoUrl: avatarUrl ?? null, score } : [];
    })
    .sort((a, b) => b.score - a.score || a.pseudo.localeCompare(b.pseudo));
  const coureurs = sorted.map((one) => ({ ...one, rang: sorted.findIndex(({ score }) => score === one.score) + 1 }));
  const moi = coureurs.find(({ id }) => id === myId) ?? null;
  const ahead = moi && coureurs[moi.rang - 2];
  return { coureurs, moi, devant: moi && ahead ? { pseudo: ahead.pseudo, points: ahead.score - moi.score } : null };
}

export const vueDuClassement = (visibility: unknown, role: GroupRole | null | undefined): LeaderboardVisibility =>
  isManager(role) ? 'ALL' : normaliserVisibiliteClassement(visibility);

export function projeterCourse(view: LeaderboardVisibility, race: SeasonRace): SeasonRace {
  if (view === 'ALL') return race;
  if (view === 'HIDDEN') return { coureurs: [], moi: null, devant: null };
  const { coureurs, moi } = race;
  return { coureurs: coureurs.filter(({ id }, place) => place < 3 || id === moi?.id), moi, devant: null };
}
