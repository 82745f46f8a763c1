import type { ContentfulStatusCode } from 'hono/utils/http-status';
import { DAY } from '../base/clock.ts';
import { Refusal } from '../base/refusal.ts';

/** Every refusal of a bet that has a code of its own, with the words that come along. */
const REFUSALS = {
  betting_locked_pool_phase_active: [409, 'Les paris sont fermés : le pot commun se forme.'],
  betting_locked_pool_phase_imminent: [409, "Les paris ferment à l'instant."],
  insufficient_balance: [400, 'Solde insuffisant.'],
  bet_exceeds_max_amount: [400, 'Cette mise dépasse ta limite.'],
  daily_loss_limit_reached: [403, 'Ta limite de pertes du jour est atteinte.'],
  account_paused: [403, 'Tu fais une pause.'],
  account_self_excluded: [403, 'Tu as demandé à ne plus parier.'],
  user_excluded: [403, 'Ce compte ne peut plus parier.'],
  stake_below_tier_minimum: [400, 'La mise minimum est de 1 000 ZUV.'],
  event_not_open: [400, "Cet événement n'est pas encore ouvert aux paris."],
  group_bet_not_member: [403, 'Il faut être membre de cette ligue pour y parier.'],
  group_inactive: [409, 'Cette ligue ne prend pas de paris en ce moment.'],
  group_bet_min_members: [409, "Cette ligue n'a pas encore assez de membres."],
  group_bet_category_not_allowed: [400, 'Cette ligue ne parie pas sur cette catégorie.'],
  group_bet_amount_below_min: [400, 'Dans cette ligue, on mise au moins 5 000 ZUV.'],
  group_bet_amount_above_max: [400, 'Dans cette ligue, on mise au plus 20 000 ZUV.'],
  issue_not_on_event: [400, "Cette issue n'existe pas sur cet événement."],
  issue_not_binary: [400, 'Cet événement a plus de deux issues.'],
  multi_outcome_market_disabled: [409, 'Ces paris sont fermés pour le moment.'],
  challenge_unsupported_multi_outcome: [400, 'Un défi se lance sur deux issues.'],
  group_bet_unsupported_multi_outcome: [400, 'Dans une ligue, on parie sur deux issues.'],
  wall_event_not_binary: [400, 'Un klash se pose sur deux issues.'],
  legacy_bet_unsupported_multi_outcome: [400, "Mets l'app à jour pour parier ici."],
  bet_irrevocable_market: [409, "Sur cet événement, un pari ne s'annule pas."],
} as const satisfies Record<string, readonly [ContentfulStatusCode, string]>;

export type RefusalCode = keyof typeof REFUSALS;

export const REFUSAL_CODES = Object.keys(REFUSALS) as RefusalCode[];

const LASTING: readonly RefusalCode[] = ['account_paused', 'account_self_excluded'];

export function refuse(code: RefusalCode, details: Record<string, unknown> = {}) {
  const [status, message] = REFUSALS[code];
  const excludedUntil = LASTING.includes(code) ? new Date(Date.now() + 3 * DAY).toISOString() : undefined;
  return new Refusal(status, message, { error: code, excludedUntil, ...details });
}
