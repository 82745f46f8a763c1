import { betCancellations } from './betCancellations.ts';
import { bets } from './bets.ts';
import { challengeAcceptances } from './challengeAcceptances.ts';
import { challengeOffers } from './challengeOffers.ts';
import { firstBets } from './firstBets.ts';
import { klashCancellations, klashPostings, klashTakes } from './klashs.ts';
import { leagueBets } from './leagueBets.ts';
import { purchases } from './purchases.ts';

/** Every way of moving ZUV, under the name by which its figures are printed. */
export const KINDS = {
  bets,
  firstBets,
  betCancellations,
  challengeOffers,
  challengeAcceptances,
  klashPostings,
  klashTakes,
  klashCancellations,
  leagueBets,
  purchases,
};
