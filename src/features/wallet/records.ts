import { isRow, listOf, withTexts } from '#/core/api/servedRows';

// Amounts are in hundredths of a ZUV, times in ISO 8601.

export interface WinBreakdown {
  stakeReturned: number;
  netGain: number;
  commission: number;
}

/** One movement of the wallet. */
export interface Transaction {
  id: string;
  /** One of `TransactionType`, or a code that this version doesn't know. */
  type: string;
  /** Signed or not, as the server likes: the direction is `isCredit`. */
  amount: number;
  isCredit?: boolean;
  balanceAfter: number;
  createdAt: string;
  description?: string | null;
  eventId?: string | null;
  eventTitle?: string | null;
  reference?: string | null;
  /** The bet or klash that it belongs to. */
  referenceId?: string | null;
  referenceType?: string | null;
  breakdown?: WinBreakdown | null;
}

export interface WalletOverview {
  balance?: number;
  pendingBetsCount?: number;
  pendingBetsHeldAmount?: number;
  /** The earlier name of `pendingBetsHeldAmount`. */
  pendingBetsAmount?: number;
  openKlashEscrowAmount?: number;
  openProposalEscrowAmount?: number;
  /** All that is in play: bets, klashs and counter-offers. */
  inZarnelAmount?: number;
  recentTransactions?: Transaction[];
}

export interface TransactionsPage {
  data: Transaction[];
  meta: { total: number; offset: number; limit: number; hasMore: boolean };
  countsByFamily?: Record<string, number>;
}

type MonthFigure =
  | 'bettingFlow'
  | 'betPlaced'
  | 'won'
  | 'refunded'
  | 'wallLocked'
  | 'wallReleased'
  | 'commission'
  | 'cancelPenalty'
  | 'deposits'
  | 'withdrawals'
  | 'bonus'
  | 'shopPurchases';

export interface WalletMonthStats extends Partial<Record<MonthFigure, number>> {
  /** Such as "2025-03", in UTC. */
  month: string;
}

export const isUsable = (value: unknown): value is number => Number.isFinite(value);

/** An amount of the overview, or null when what stands there can't be one. */
export const servedAmount = (value: unknown) => (isUsable(value) && value >= 0 ? value : null);

const TEXTS = ['type', 'description', 'eventTitle', 'eventId', 'referenceId', 'referenceType', 'createdAt'];

/** One without a type is shown as one of a kind that this version doesn't know. */
export const movementsIn = (list: unknown): Transaction[] =>
  listOf(list).flatMap((served) => {
    if (!isRow(served) || typeof served.id !== 'string') return [];
    const movement = withTexts(served, TEXTS);
    return (movement.type ? movement : { ...movement, type: '' }) as unknown as Transaction;
  });

/** The overview also comes from the syncs, which look at its balance alone. */
export const recentMovements = (overview: WalletOverview | undefined) => movementsIn(overview?.recentTransactions);
