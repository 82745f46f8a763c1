import type { Event, Figure } from '#/features/events/event';
import { type Side, toNum } from '#/features/events/eventOutcomes';

export interface CampDuPari {
  issue: Side;
  nom: string;
  /** Whole percent of what was staked, or of the bets while nothing is. */
  pct: number | null;
}

const nomDuCamp = (event: Event, side: Side) =>
  event[`issue${side}`] ?? event.outcomes?.find(({ code }) => code === side)?.label ?? '';

type Paire = readonly [Figure, Figure];

const poids = ([a, b]: Paire) => [toNum(a), toNum(b)] as const;

/** The two sides of an event, and the one that more ZUV stand behind. */
export function deriveCamps(event: Event): { camps: readonly [CampDuPari, CampDuPari]; favori: Side | null } {
  const { stats } = event;
  const montants = poids([stats?.totalAmountA ?? stats?.issueAAmount, stats?.totalAmountB ?? stats?.issueBAmount]);
  const comptes = poids([stats?.totalBetsA ?? stats?.issueACount, stats?.totalBetsB ?? stats?.issueBCount]);
  const [a, b] = montants[0] + montants[1] > 0 ? montants : comptes;
  const total = a + b;
  const pct = total > 0 ? Math.round((a / total) * 100) : null;
  const camps = [
    { issue: 'A', nom: nomDuCamp(event, 'A'), pct },
    { issue: 'B', nom: nomDuCamp(event, 'B'), pct: pct === null ? null : 100 - pct },
  ] as const;
  if (total <= 0) return { camps, favori: null };
  return { camps, favori: a >= b ? 'A' : 'B' };
}

/** A commission in percent, with one decimal at most. */
export function tauxLisible(basisPoints: number, language: string): string {
  const rate = String(Math.round(basisPoints / 10) / 10);
  return language === 'en' ? rate : rate.replace('.', ',');
}
