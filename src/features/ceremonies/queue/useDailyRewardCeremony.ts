import { useEffect, useEffectEvent, useRef } from 'react';
import { instantDe, memeJour } from '#/core/format/dates';
import { getDailyRewardStatus } from '#/features/progression/missions/missionsApi';
import { keyValue } from '#/platform/keyValue';
import type { DailyReward } from './records';

const LAST_CELEBRATED = '@zuv/dailyReward/derniereFetee';

/** Today's reward, unless this phone has celebrated it already. It counts as celebrated from then on. */
async function takeTodaysReward(isCancelled: () => boolean): Promise<DailyReward | undefined> {
  const { lastClaimAt, currentStreak, totalXp = 0, weekBonus = 0 } = await getDailyRewardStatus();
  const claimedAt = instantDe(lastClaimAt);
  if (isCancelled() || !lastClaimAt || claimedAt === null || !memeJour(claimedAt, Date.now())) return;
  if ((await keyValue.getItem(LAST_CELEBRATED)) === lastClaimAt || isCancelled()) return;
  await keyValue.setItem(LAST_CELEBRATED, lastClaimAt);
  return isCancelled() ? undefined : { dayStreak: currentStreak, totalXp, weekBonus };
}

/** Looks once in its caller's life, as soon as it is allowed to. */
export function useDailyRewardCeremony(isAllowed: boolean, onReward: (reward: DailyReward) => void) {
  const hasLooked = useRef(false);
  const celebrate = useEffectEvent(onReward);
  useEffect(() => {
    if (!isAllowed || hasLooked.current) return;
    hasLooked.current = true;
    let isCancelled = false;
    takeTodaysReward(() => isCancelled).then(
      (reward) => reward && celebrate(reward),
      () => {},
    );
    return () => {
      isCancelled = true;
    };
  }, [isAllowed]);
}
