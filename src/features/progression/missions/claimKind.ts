import { isRow } from '#/core/api/servedRows';
import { patchQuery } from '#/core/cache/patchQuery';
import { queryKeys } from '#/core/cache/queryKeys';
import { formatNombre } from '#/core/format/amounts';
import { estJoignable } from '#/core/money/estJoignable';
import { keyPerPress } from '#/core/money/keyPolicies';
import type { MoneyKind } from '#/core/money/moneyIntention';
import { isRefusal, type MoneyOutcome } from '#/core/money/outcome';
import { sum } from '#/core/sum';
import type { ToastMessage } from '#/core/toast';
import { xpCreditee } from '#/features/progression/levels/levelRules';
import { i18n } from '#/i18n/i18n';
import { claimAllMissionRewards, claimMissionReward, type Mission, type MissionSet } from './missionsApi';
import { refreshAfterClaim } from './refreshAfterClaim';

export interface Claim {
  /** Those that the card showed at the press, in its order. */
  missionIds: readonly string[];
  /** Of each, before the multiplier. */
  rewards: readonly number[];
  multiplicateur: number;
}

/** Before the multiplier. */
interface Awarded {
  xp: number;
}

async function send({ missionIds }: Claim, key: string): Promise<Awarded> {
  const [only] = missionIds;
  if (only !== undefined && missionIds.length === 1) return { xp: (await claimMissionReward(only, key)).xpAwarded };
  return { xp: (await claimAllMissionRewards(missionIds, key)).totalXpAwarded };
}

function withClaimed(set: MissionSet, ids: readonly string[]): MissionSet {
  const mark = (missions: Mission[]) =>
    missions.map((one) => (ids.includes(one.id) ? { ...one, progress: { ...one.progress, claimed: true } } : one));
  return { ...set, daily: mark(set.daily), weekly: mark(set.weekly), season: set.season && mark(set.season) };
}

/** What the button promised, where the server gave it: a sum that is rounded may differ from one of rounded amounts. */
function creditedBy({ xp }: Awarded, { rewards, multiplicateur }: Claim) {
  if (xp !== sum(rewards)) return xpCreditee(xp, multiplicateur);
  return sum(rewards.map((reward) => xpCreditee(reward, multiplicateur)));
}

export function claimToast(outcome: MoneyOutcome<Awarded>, claim: Claim): ToastMessage | null {
  if (outcome.type === 'unknown') return { type: 'error', message: i18n.t('refonte.missions.sansReponse') };
  if (outcome.type !== 'done') return { type: 'error', message: i18n.t('refonte.missions.echec') };
  const credited = creditedBy(outcome.answer, claim);
  if (credited <= 0) return null;
  return { type: 'success', message: i18n.t('refonte.missions.recupere', { n: formatNombre(credited) }) };
}

/** Collecting the experience of finished missions. The server pays a mission once, under whatever key. */
export const claimKind: MoneyKind<Claim, Awarded> = {
  keys: keyPerPress,
  canLeave: estJoignable,
  send,
  isAnswer: isRow,
  isRefusal: (failure) => isRefusal((failure as Error).cause),
  apply: ({ type }, { missionIds }, client) => {
    if (type === 'offline') return;
    // Until the list is read again, its button would offer them a second time.
    if (type === 'done') patchQuery<MissionSet>(client, queryKeys.missions.list, (set) => withClaimed(set, missionIds));
    refreshAfterClaim(client);
  },
  lateToast: claimToast,
};
