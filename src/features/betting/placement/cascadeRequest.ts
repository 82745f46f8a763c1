import type { CascadeBody } from '#/features/betting/betsApi';
import { clampToPoolOddsStep, type PoolMode } from '#/features/betting/preferences/poolOdds';

const ACCEPTANCE = { auto: 'ALWAYS', min_odds: 'IF_NEEDED', never: 'NEVER' } as const satisfies Record<
  PoolMode,
  CascadeBody['acceptPool']
>;

/** A bet as the member has put it together. */
export interface ChoixDuPari {
  eventId: string;
  /** Code of the outcome. */
  issue: string;
  /** In hundredths of a ZUV. */
  amount: number;
  pool?: PoolMode | null;
  /** Counts with the mode "min_odds" alone. */
  minPoolOdds?: number | null;
  groupId?: string | null;
}

/** The same as the server takes it. What was not chosen is left out, not sent empty. */
export function chargeCascade({ eventId, issue, amount, pool, minPoolOdds, groupId }: ChoixDuPari): CascadeBody {
  return {
    eventId,
    issue,
    amount,
    cascadeMode: 'AUTO',
    ...(pool && { acceptPool: ACCEPTANCE[pool] }),
    ...(pool === 'min_odds' && minPoolOdds && { minPoolOdds: clampToPoolOddsStep(minPoolOdds) }),
    ...(groupId && { groupId }),
  };
}
