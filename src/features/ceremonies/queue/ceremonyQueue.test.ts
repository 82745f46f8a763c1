import { createCeremonyQueue, LEVEL_REPEAT_MS, nextCeremony, PAIRING_MS } from './ceremonyQueue';
import { createEffects } from './effects';

const BET = { eventTitle: 'La finale', issue: 'Oui', amount: 1000 };

function open() {
  const onAchievement = jest.fn();
  const queue = createCeremonyQueue(onAchievement);
  return {
    ...queue,
    ...queue.handle,
    onAchievement,
    read: queue.state.read,
    win: (change = 25_000, reason = 'bet_won') => queue.takeBalanceChange({ balance: 0, reason, change }),
    gain: (amount: number) => queue.takeExperience({ amount }),
  };
}

beforeEach(() => jest.useFakeTimers());

test.each([
  ['bet_refunded', 500],
  ['bet_won', 0],
])('%s of %d raises nothing', (reason, change) => {
  const { win, read } = open();
  win(change, reason);
  expect(nextCeremony(read())).toBeUndefined();
});

test('each win shows its own experience, whichever of the two comes first', () => {
  const { win, gain, read } = open();
  gain(7);
  jest.advanceTimersByTime(PAIRING_MS + 1);
  gain(40);
  win();
  expect(read().win).toMatchObject({ winAmount: 25_000, xpGained: 40 });
  for (const earned of [15, 20]) {
    win();
    expect(read().win?.xpGained).toBeUndefined();
    gain(earned);
    expect(read().win?.xpGained).toBe(earned);
  }
});

test('a mission collected just before a win is not shown as its experience', () => {
  const { win, takeExperience, read } = open();
  takeExperience({ amount: 400, reason: 'MISSION_COMPLETED' });
  win();
  takeExperience({ amount: 25, reason: 'BET_WON' });
  expect(read().win?.xpGained).toBe(25);
});

test('a win that waits behind a sheet takes nothing of what is earned there', () => {
  const { win, gain, read } = open();
  win();
  jest.advanceTimersByTime(PAIRING_MS + 1);
  gain(10);
  expect(read().win?.xpGained).toBeUndefined();
});

test('a level named by push and socket is one ceremony; another level replaces it', () => {
  const { showLevelUp, takeExperience, read, open: show, close } = open();
  showLevelUp({ newLevel: 12, totalXp: 0 });
  takeExperience({ amount: 5, levelUp: true, level: 12, totalXp: 5400 });
  expect(read().levelUp).toEqual({ newLevel: 12, totalXp: 5400 });
  showLevelUp({ newLevel: 13, totalXp: 0 });
  expect(read().levelUp?.newLevel).toBe(13);
  show('levelUp');
  close();
  showLevelUp({ newLevel: 13, totalXp: 6000 });
  expect(read().levelUp).toBeNull();
  jest.advanceTimersByTime(LEVEL_REPEAT_MS);
  showLevelUp({ newLevel: 13, totalXp: 6000 });
  expect(read().levelUp).not.toBeNull();
});

test('achievements wait in their order, and one without a name is dropped', () => {
  const { showAchievementToast, read, onAchievement } = open();
  showAchievementToast({ name: '' });
  expect(onAchievement).not.toHaveBeenCalled();
  showAchievementToast({ name: 'Un', xpGained: 30, reward: 10 });
  showAchievementToast({ name: 'Deux', icon: 'flame', xpGained: 0, reward: 10 });
  expect(read().achievements).toMatchObject([
    { name: 'Un', icon: 'trophy', xpReward: 30 },
    { name: 'Deux', icon: 'flame', xpReward: 10 },
  ]);
});

test("a late answer isn't revealed as the next bet's, and every matching ends", async () => {
  const { showMatching, read, open: show, close } = open();
  const first = showMatching(BET);
  const second = showMatching(BET);
  await first.done;
  first.resolve('error');
  expect(read().matching?.result).toBeNull();
  second.resolve('partial', { matched: 600, queued: 400 });
  expect(read().matching).toMatchObject({ result: 'partial', ventilation: { matched: 600 } });
  show('matching');
  close();
  await second.done;
});

test('only the last ten chips fly', () => {
  const { showFloatingXP, state } = createEffects();
  for (let amount = 1; amount <= 11; amount++) showFloatingXP(amount);
  expect(state.read().chips.map(({ amount }) => amount)).toEqual([2, 3, 4, 5, 6, 7, 8, 9, 10, 11]);
});
