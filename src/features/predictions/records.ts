import type { Event } from '#/features/events/event';

export type ResultatDePronostic = 'PENDING' | 'CORRECT' | 'INCORRECT';
export type FiltreDePronostics = ResultatDePronostic | 'ALL';

export interface Prediction {
  id: string;
  eventId: string;
  event?: Event | undefined;
  issue: string;
  result: ResultatDePronostic | 'CANCELLED' | (string & {});
  /** Won when it was right, for taking part otherwise. */
  pointsEarned: number;
  createdAt: string;
}

export interface PredictionPage {
  data: Prediction[];
  pagination: { total: number; limit: number; offset: number; hasMore: boolean };
}

export interface PredictionStats {
  totalPredictions?: number;
  /** In percent. */
  predictionRate?: number;
}

/** What members believe of an event, without a stake. */
export interface EventSentiment {
  /** The outcome that the member predicted. */
  userPrediction?: string | null;
  /** Shares from 0 to 1. */
  byOutcome?: readonly { code: string; ratio: number }[] | null;
  ratioA?: number | null;
  ratioB?: number | null;
}

export interface PredictorTier {
  /** From 1 to 17. */
  level: number;
  name: string;
  emoji?: string;
  description?: string;
  minScore: number;
  /** Null for the top tier. */
  maxScore: number | null;
}

/** How far a member has come as a predictor. */
export interface PredictorProgress {
  currentTier?: PredictorTier;
  nextTier: PredictorTier | null;
  score: number;
  /** From the floor of the current tier to that of the next, 0 to 1. */
  progressRatio: number;
  /** The share reached on each factor of the score, 0 to 1. */
  breakdown?: Partial<Record<'accuracy' | 'volume' | 'regularity', { value?: number }>>;
  /** Its share may stand here. */
  regularity?: { activeDays: number; windowDays: number; value?: number };
}

export type Periode = 'week' | 'month' | 'season' | 'all_time';
export type Portee = 'all' | 'friends';

export interface PredictorLeaderboardRow {
  rank: number;
  userId: string;
  username: string;
  avatarUrl?: string | null;
  score: number;
  /** Places gained since the previous ranking. */
  rankChange?: number | null;
  tier?: { name: string } | null;
  isMe?: boolean;
}

export interface MaPosition {
  /** Null until the member has made enough predictions. */
  rank: number | null;
  totalRanked: number;
  score: number;
  predictionsToRank: number;
  pointsToPassAbove: number | null;
  /** 0 once inside. */
  pointsToTop10: number | null;
  rankChange: number | null;
}

export interface Saison {
  id: string;
  name: string;
  endsAt: string;
  top10Reward: { name: string; imageUrl: string | null } | null;
}

export interface PredictorLeaderboardPage {
  data: PredictorLeaderboardRow[];
  me: MaPosition | null;
  season: Saison | null;
  pagination: { total: number; hasMore: boolean };
  minPredictionsToRank: number;
}
