import type { ContentfulStatusCode } from 'hono/utils/http-status';
import { Refusal } from '../base/refusal.ts';

const REFUSALS = {
  wall_bet_already_taken: [409, 'Ce klash est déjà entièrement relevé.'],
  wall_bet_amount_below_minimum: [400, 'Cette mise est sous la prise minimum.'],
  wall_bet_amount_out_of_range: [400, 'Cette mise sort de ce que le klash accepte.'],
  wall_bet_self_accept_forbidden: [403, 'Tu ne peux pas relever ton propre klash.'],
  wall_bet_closed: [409, "Ce klash n'est plus ouvert."],
  wall_comments_closed: [403, 'Les commentaires de ce klash sont fermés.'],
  wall_active_klash_limit_reached: [409, 'Tu as trop de klashs ouverts.'],
  wall_bet_invalid_range: [400, 'Ces deux montants ne conviennent pas à une première prise.'],
  wall_amount_below_minimum: [400, 'Un klash se pose à partir de 1 000 ZUV.'],
} as const satisfies Record<string, readonly [ContentfulStatusCode, string]>;

export function refuseOnWall(code: keyof typeof REFUSALS) {
  const [status, message] = REFUSALS[code];
  return new Refusal(status, message, { error: code });
}
