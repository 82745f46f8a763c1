import { codeErreurApi } from '#/core/api/apiErrors';

const KEYS = {
  account_paused: 'refonte.jeuResponsable.refus.pause',
  account_self_excluded: 'refonte.jeuResponsable.refus.exclusion',
  bet_exceeds_max_amount: 'refonte.jeuResponsable.refus.miseMax',
  daily_loss_limit_reached: 'refonte.jeuResponsable.refus.pertesJour',
} as const;

/** What a klash or a challenge says when the member's own limits, pause or exclusion stopped it. */
export function restraintRefusalKey(failure: unknown) {
  const code = codeErreurApi(failure);
  return code && Object.hasOwn(KEYS, code) ? KEYS[code as keyof typeof KEYS] : null;
}
