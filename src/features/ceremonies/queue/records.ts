import type { Bet } from '#/features/betting/rules/bet';

export type Ceremony = 'matching' | 'win' | 'levelUp' | 'daily';

export interface LevelUp {
  newLevel: number;
  /** 0 where it isn't known. */
  totalXp: number;
}

export interface Win {
  /** In hundredths, stake included. */
  winAmount: number;
  xpGained?: number;
  /** The bets that ended about then: one of them brought it. */
  betIds: readonly string[];
  /** That one, once it is known. */
  bet?: Bet;
  raisedAt: number;
}

export interface DailyReward {
  dayStreak: number;
  /** Of the day alone, bonus included. */
  totalXp: number;
  /** 0 but on the seventh day. */
  weekBonus: number;
}

export interface MatchingBet {
  eventTitle: string;
  /** The label of the outcome that the member backed. */
  issue: string;
  issueSide?: string;
  amount: number;
}

export type MatchingResult = 'matched' | 'partial' | 'pending' | 'queued' | 'error';

/** How a stake that was matched in part is split, in hundredths. */
export interface Ventilation {
  matched: number;
  queued: number;
}

export interface AchievementInput {
  name?: string;
  description?: string;
  /** As the server names it. */
  icon?: string;
  xpGained?: number;
  reward?: number;
}

export interface ConfettiOptions {
  colors?: readonly string[];
  particleCount?: number;
  duration?: number;
}

export interface CeremonyQueue {
  matching: (MatchingBet & { key: number; result: MatchingResult | null; ventilation: Ventilation | null }) | null;
  win: Win | null;
  levelUp: LevelUp | null;
  daily: DailyReward | null;
  onStage: Ceremony | null;
  achievements: { key: number; name: string; description: string; icon: string; xpReward: number }[];
  confetti: { key: number; options: ConfettiOptions } | null;
}
