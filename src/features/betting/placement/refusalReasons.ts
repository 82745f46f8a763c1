import type { BetPlacementRefusal } from '#/features/betting/rules/placementRefusal';

const KEYS = {
  parisFermesPartage: 'refonte.pari.refus.parisFermes',
  parisFermes: 'refonte.pari.refus.parisFermes',
  autreIssue: 'refonte.pari.refus.autreIssueSansNom',
  solde: 'refonte.pari.refus.solde',
  horsLigne: 'refonte.pari.refus.horsLigne',
  issueInvalide: 'refonte.pari.refus.issueInvalide',
  ligue: 'refonte.pari.refus.ligue',
  ligueMise: 'refonte.pari.refus.ligue',
  pasOuvert: 'refonte.pari.refus.pasOuvert',
  limiteMise: 'refonte.pari.refus.limite',
  limiteJour: 'refonte.pari.refus.limite',
  pause: 'refonteV2.cloture.refusPause',
  exclusion: 'refonteV2.cloture.refusExclusion',
  suspension: 'refonteV2.cloture.refusSuspension',
  parcours: 'refonte.pari.refus.autre',
  autre: 'refonte.pari.refus.autre',
  /** The member goes back to the stake instead of reading a refusal. */
  minimum: null,
  /** No refusal at all: nobody knows yet. */
  indetermine: null,
} as const;

/** Why a bet was refused, as the member is told. */
export type RaisonDeRefus = keyof typeof KEYS;

const REASONS: Record<BetPlacementRefusal, RaisonDeRefus> = {
  pool_locked: 'parisFermes',
  event_closed: 'parisFermes',
  other_outcome_held: 'autreIssue',
  insufficient_balance: 'solde',
  invalid_issue: 'issueInvalide',
  league_rule: 'ligue',
  league_amount: 'ligueMise',
  event_not_open: 'pasOuvert',
  limit_amount: 'limiteMise',
  limit_daily: 'limiteJour',
  account_paused: 'pause',
  account_self_excluded: 'exclusion',
  account_excluded: 'suspension',
  multi_outcome_unsupported: 'parcours',
  rejected: 'autre',
  min_amount: 'minimum',
  indeterminate: 'indetermine',
};

/** `poolPhase` says that the common pot of the event is being formed. */
export const raisonDuRefus = (refusal: BetPlacementRefusal, poolPhase: boolean): RaisonDeRefus =>
  refusal === 'pool_locked' && poolPhase ? 'parisFermesPartage' : REASONS[refusal];

export const cleDuRefus = (raison: RaisonDeRefus) => KEYS[raison];

/** "minimum (300000)" names hundredths, « minimum est de 2 000 ZUV » whole coins. */
const FLOORS: readonly (readonly [RegExp, number])[] = [
  [/minimum[^()]*\((\d+)\)/i, 1],
  [/minimum est de\s*(\d[\d \u00A0\u202F]*?)\s*ZUV/i, 100],
];

/** The smallest stake that a refusal names, in hundredths of a ZUV. */
export function plancherDuRefus(message: string, minAmount?: unknown): number | null {
  if (typeof minAmount === 'number' && Number.isFinite(minAmount) && minAmount > 0) return minAmount;
  for (const [pattern, unit] of FLOORS) {
    const floor = Number(message.match(pattern)?.[1]?.replace(/\D/g, '')) * unit;
    if (floor > 0) return floor;
  }
  return null;
}
