import type { GroupLeaderboardEntry, GroupLeaderboardPage } from '#/features/leagues/leaderboard';

type Row = GroupLeaderboardEntry;

/** The member's own row follows the served ones where it isn't among them. */
export function lignesDuClassement(page: GroupLeaderboardPage | undefined): Row[] {
  if (!page) return [];
  const own = page.myPosition?.ligne;
  const isMissing =
    own && page.visibility !== 'HIDDEN' && !page.leaderboard.some(({ userId }) => userId === own.userId);
  return isMissing ? [...page.leaderboard, own] : page.leaderboard;
}

interface Load {
  classement: GroupLeaderboardPage | undefined;
  chargement: boolean;
  enPanne: boolean;
}

/** A page in hand wins over a failure and over a load. */
export function etatDuClassement({ classement, chargement, enPanne }: Load) {
  if (classement?.visibility === 'HIDDEN') return 'masque';
  if (classement) return lignesDuClassement(classement).length > 0 ? 'lignes' : 'vide';
  if (enPanne) return 'panne';
  return chargement ? 'chargement' : 'vide';
}

export function classementPasCommence(rows: readonly Row[], hasSettledBets: boolean | undefined) {
  if (rows.length === 0) return false;
  return !(hasSettledBets ?? rows.some(({ profit, totalWins }) => profit || totalWins));
}

export const sautDeRang = (previous: Row | undefined, row: Row) =>
  previous !== undefined && row.rank > previous.rank + 1;

const isTied = (one: Row, other: Row) =>
  (one.profit ?? 0) === (other.profit ?? 0) && (one.totalWins ?? 0) === (other.totalWins ?? 0);

/** Neighbours with the same figures share a rank. */
export function rangsAffiches(rows: readonly Row[]) {
  let shown = 0;
  return rows.map((row, place) => {
    const previous = rows[place - 1];
    if (!previous || sautDeRang(previous, row) || !isTied(previous, row)) shown = row.rank;
    return shown;
  });
}
