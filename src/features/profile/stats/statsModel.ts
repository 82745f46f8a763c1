import { fieldsOf, numberOf } from '#/core/api/servedRows';
import { instantDe, JOUR } from '#/core/format/dates';
import { sum } from '#/core/sum';
import type { CategoryStats, ChallengeSummary, FullStats } from '#/features/members/profileRecords';
import type { Challenge } from '#/features/social/challenges/challenge';

export const PERIODES = [
  { cle: 'debut', api: 'all_time', jours: null, libelle: 'refonte.statistiques.periode.debut' },
  { cle: 'an', api: 'year', jours: 365, libelle: 'refonte.statistiques.periode.an' },
  { cle: 'mois', api: 'month', jours: 30, libelle: 'refonte.statistiques.periode.mois' },
] as const;

/** In milliseconds; null for no lower bound. */
export type PeriodStart = number | null;

interface ChallengeCounts {
  gagnes: number;
  perdus: number;
  sansSuite: number;
}

export interface FriendDuel {
  pseudo: string;
  moi: number;
  lui: number;
}

const LATEST_RESULTS = 8;
const ENDED_UNPLAYED = ['DECLINED', 'EXPIRED', 'CANCELLED'];

const periodOf = (key: string) => PERIODES.find(({ cle }) => cle === key);

export const periodeApi = (key: string) => periodOf(key)?.api ?? 'all_time';

export function debutDe(key: string, now: number): PeriodStart {
  const days = periodOf(key)?.jours;
  return days ? now - days * JOUR : null;
}

const quand = (iso: string | null | undefined) => instantDe(iso) ?? 0;
const timeOf = ({ resolvedAt, createdAt }: Challenge) => quand(resolvedAt || createdAt);
const isDecided = ({ result }: Challenge) => result === 'WON' || result === 'LOST';
const since = (challenges: readonly Challenge[], start: PeriodStart) =>
  challenges.filter((challenge) => start === null || timeOf(challenge) >= start);

/** `suite` holds the latest results, oldest first; true for a win. */
export function bilanDefis(
  challenges: readonly Challenge[],
  start: PeriodStart,
): ChallengeCounts & { suite: boolean[] } {
  const inPeriod = since(challenges, start);
  const results = inPeriod
    .filter(isDecided)
    .sort((one, other) => timeOf(one) - timeOf(other))
    .map(({ result }) => result === 'WON');
  const gagnes = results.filter(Boolean).length;
  const unplayed = inPeriod.filter(
    (one) => !isDecided(one) && (one.result === 'REFUNDED' || ENDED_UNPLAYED.includes(one.status)),
  );
  return { gagnes, perdus: results.length - gagnes, sansSuite: unplayed.length, suite: results.slice(-LATEST_RESULTS) };
}

/** The server counts all challenges, the phone only those of its list. */
export function comptesDesDefis(
  served: ChallengeSummary | null | undefined,
  local: ChallengeCounts | null | undefined,
): ChallengeCounts | null {
  if (served)
    return { gagnes: served.wonBets, perdus: served.lostBets, sansSuite: served.unanswered + served.refundedBets };
  return local ? { gagnes: local.gagnes, perdus: local.perdus, sansSuite: local.sansSuite } : null;
}

/** What settled bets cost and what came back; nothing unless every figure is there. */
export function registreDuResultat({ byContext, netProfit }: FullStats) {
  const stakes = Object.values(fieldsOf(byContext)).map((context) => numberOf(fieldsOf(context).settledStake));
  if (stakes.length === 0 || typeof netProfit !== 'number' || !stakes.every((stake) => stake !== undefined))
    return null;
  const mise = sum(stakes);
  return { mise, rendu: Math.max(0, mise + netProfit) };
}

/** In percent. `served` is the profile's own rate: the server may give it as a share or as a percentage. */
export function tauxDeReussite({ wonBets, lostBets }: FullStats, served: number | undefined) {
  // Before the first result there is none.
  if (wonBets !== undefined && lostBets !== undefined)
    return wonBets + lostBets > 0 ? (100 * wonBets) / (wonBets + lostBets) : undefined;
  return served !== undefined && served <= 1 ? 100 * served : served;
}

export function duelsDesAmis(challenges: readonly Challenge[], myId: string | undefined, start: PeriodStart) {
  if (!myId) return [];
  const duels = new Map<string, FriendDuel>();
  for (const { fromUserId, toUserId, fromUser, toUser, result } of since(challenges, start).filter(isDecided)) {
    const [id, pseudo] = fromUserId === myId ? [toUserId, toUser.username] : [fromUserId, fromUser.username];
    if (!id || !pseudo) continue;
    const duel = duels.get(id) ?? { pseudo, moi: 0, lui: 0 };
    duel[result === 'WON' ? 'moi' : 'lui'] += 1;
    duels.set(id, duel);
  }
  return [...duels.values()];
}

export function meneursDesDuels(duels: readonly FriendDuel[]) {
  const widest = (leadOf: (duel: FriendDuel) => number) =>
    duels
      .filter((duel) => leadOf(duel) > 0)
      .sort((one, other) => leadOf(other) - leadOf(one) || one.pseudo.localeCompare(other.pseudo))[0] ?? null;
  return { jeMene: widest(({ moi, lui }) => moi - lui), ilMene: widest(({ moi, lui }) => lui - moi) };
}

/** `part` is the share of the largest row. */
export function rangeesParisParCategorie(
  rows: readonly CategoryStats[] | null | undefined,
  keyOf: (row: CategoryStats) => string,
) {
  const totals = new Map<string, number>();
  for (const row of rows ?? []) {
    if (row?.totalBets > 0) totals.set(keyOf(row), (totals.get(keyOf(row)) ?? 0) + row.totalBets);
  }
  const largest = Math.max(...totals.values());
  return [...totals]
    .map(([cle, paris]) => ({ cle, paris, part: paris / largest }))
    .sort((one, other) => other.paris - one.paris || one.cle.localeCompare(other.cle));
}
