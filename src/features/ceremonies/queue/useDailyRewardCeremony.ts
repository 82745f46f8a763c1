import { useEffect, useEffectEvent } from 'react';
import { instantDe, memeJour } from '#/core/format/dates';
import { serverNow } from '#/core/serverClock';
import { getDailyRewardStatus } from '#/features/progression/missions/missionsApi';
import { appState } from '#/platform/appState';
import { keyValue } from '#/platform/keyValue';
import type { DailyReward } from './records';

const LAST_CELEBRATED = '@zuv/dailyReward/derniereFetee';
/** The server's day must have begun too. */
const AFTER_MIDNIGHT_MS = 5000;

function untilTomorrow() {
  const now = new Date(serverNow());
  return new Date(now.getFullYear(), now.getMonth(), now.getDate() + 1).getTime() - now.getTime();
}

function isToday(time: string) {
  const instant = instantDe(time);
  return instant !== null && memeJour(instant, serverNow());
}

/**
 * The server gives the day's reward when it is asked, and a day without one ends the streak: it is asked now, at each
 * return and at midnight. Its day may begin at another hour than the phone's, so an answer doesn't settle the rest of
 * the day. A phone celebrates each reward once.
 */
function followDailyRewards(celebrate: (reward: DailyReward) => void) {
  let isOver = false;
  let isAsking = false;
  let timer: ReturnType<typeof setTimeout> | undefined;

  async function ask() {
    const { lastClaimAt, currentStreak, totalXp = 0, weekBonus = 0 } = await getDailyRewardStatus();
    if (isOver || !lastClaimAt || !isToday(lastClaimAt)) return;
    if ((await keyValue.getItem(LAST_CELEBRATED)) === lastClaimAt || isOver) return;
    await keyValue.setItem(LAST_CELEBRATED, lastClaimAt);
    if (!isOver) celebrate({ dayStreak: currentStreak, totalXp, weekBonus });
  }

  function look() {
    clearTimeout(timer);
    if (appState.current() !== 'active') return;
    timer = setTimeout(look, untilTomorrow() + AFTER_MIDNIGHT_MS);
    if (isAsking) return;
    isAsking = true;
    const done = () => {
      isAsking = false;
    };
    ask().then(done, done);
  }

  look();
  const stop = appState.subscribe(look);
  return () => {
    isOver = true;
    clearTimeout(timer);
    stop();
  };
}

export function useDailyRewardCeremony(isAllowed: boolean, onReward: (reward: DailyReward) => void) {
  const celebrate = useEffectEvent(onReward);
  useEffect(() => (isAllowed ? followDailyRewards((reward) => celebrate(reward)) : undefined), [isAllowed]);
}
