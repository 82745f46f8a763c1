import { betCancellations } from './betCancellations.ts';
import { bets } from './bets.ts';
import { challengeAcceptances } from './challengeAcceptances.ts';
import { klashCancellations, klashPostings, klashTakes } from './klashs.ts';

/** Every way of moving ZUV, under the name by which its figures are printed. */
export const KINDS = {
  bets,
  betCancellations,
  challengeAcceptances,
  klashPostings,
  klashTakes,
  klashCancellations,
};
