/** A text in French, then in English. */
export type Said = readonly [french: string, english: string];

type Action = { xp: number; dailyCap?: number; oncePerAccount?: boolean };

/** What each action earns, before the multiplier. */
export const ACTIONS = {
  BET_PLACED: { xp: 10, dailyCap: 10 },
  DAILY_FIRST_BET: { xp: 15 },
  BET_WON: { xp: 25 },
  PREDICTION_MADE: { xp: 5, dailyCap: 10 },
  PREDICTION_CORRECT: { xp: 15 },
  FEED_PRONOSTIC: { xp: 10, dailyCap: 3 },
  FEED_SHARE_BET: { xp: 10, dailyCap: 3 },
  FEED_COMMENT: { xp: 2, dailyCap: 10 },
  GROUP_CREATED: { xp: 30, dailyCap: 1 },
  GROUP_INVITE_ACCEPTED: { xp: 20, dailyCap: 3 },
  TWO_FACTOR_ENABLED: { xp: 50, oncePerAccount: true },
} satisfies Record<string, Action>;

export type ActionReason = keyof typeof ACTIONS;

export const actionOf = (reason: ActionReason): Action => ACTIONS[reason];

export const DAILY_REWARDS = [10, 10, 15, 15, 20, 20, 50];
export const WEEK_BONUS = 100;

export const REFERRAL_REWARDS = {
  SIGNUP: { referrer: 100, referee: 100 },
  FIRST_BET: { referrer: 50, referee: 0 },
  FIRST_WIN: { referrer: 200, referee: 200 },
};

export const LEVEL_REWARDS: { level: number; name: Said; opensVip?: boolean }[] = [
  { level: 2, name: ['Recrue', 'Rookie'] },
  { level: 5, name: ['Bon flair', 'Good nose'] },
  { level: 10, name: ['Stratège', 'Strategist'] },
  { level: 15, name: ['Carré or', 'Gold circle'], opensVip: true },
  { level: 20, name: ['Fine lame', 'Sharp blade'] },
  { level: 30, name: ['Oracle', 'Oracle'] },
  { level: 50, name: ['Légende', 'Legend'] },
];

const TOP_LEVEL = 50;
const MULTIPLIERS = [1, 1.2, 1.5, 1.8, 2];

export const requiredAt = (level: number) => 100 * (level + 1);

/** All that the levels below it require. */
export const startOf = (level: number) => 50 * (level - 1) * (level + 2);

export function levelAt(total: number) {
  let level = 1;
  while (level < TOP_LEVEL && total >= startOf(level + 1)) level += 1;
  return level;
}

export const multiplierAt = (total: number) => MULTIPLIERS[Math.floor((levelAt(total) - 1) / 10)] ?? 1;
