import { formatZuv } from '#/core/format/amounts';
import { thematiquesDeLaLigue } from '#/features/events/leagueCategories';
import type { EventThematic } from '#/features/events/thematics';
import { type BetVisibility, VISIBILITES_PARI } from '#/features/leagues/betVisibility';
import type { Group } from '#/features/leagues/group';

export interface BettingRules {
  /** In hundredths of a ZUV; null for no bound. */
  minBetAmount: number | null;
  maxBetAmount: number | null;
  /** None stands for all of them. */
  thematics: EventThematic[];
  requireApproval: boolean;
  /** Missing when the league's is none that this app knows, so that saving never replaces it with a more open one. */
  betVisibility: BetVisibility | undefined;
}

export const bettingRulesOf = (league: Group): BettingRules => ({
  minBetAmount: league.minBetAmount ?? null,
  maxBetAmount: league.maxBetAmount ?? null,
  thematics: thematiquesDeLaLigue(league),
  requireApproval: league.requireApproval === true,
  betVisibility: VISIBILITES_PARI.find((known) => known === String(league.betVisibility).toUpperCase()),
});

export const direBorne = (centimes: number | null | undefined, libelleSansBorne: string) =>
  centimes == null ? libelleSansBorne : formatZuv(centimes);
