import { fieldsOf, textOf } from '#/core/api/servedRows';

interface PublicBettor {
  id: string;
  username: string;
  avatarUrl: string | null;
}

/** A bet that everyone may see. */
export interface PublicBet {
  id: string;
  /** Code of the outcome. */
  issue: string;
  /** In hundredths of a ZUV. */
  amount: number;
  createdAt: string;
  /** Null when the bettor stays unnamed. */
  user: PublicBettor | null;
}

export interface PublicBetsPage {
  items: PublicBet[];
  nextCursor: string | null;
  hasMore: boolean;
}

const filledText = (value: unknown) => textOf(value) || null;

export function lireParieur(value: unknown): PublicBettor | null {
  const { id, username, avatarUrl } = fieldsOf(value);
  const [known, name] = [textOf(id), filledText(username)];
  return known !== undefined && name ? { id: known, username: name, avatarUrl: filledText(avatarUrl) } : null;
}

export function lirePariPublic(value: unknown): PublicBet | null {
  const { id, issue, amount, createdAt, user } = fieldsOf(value);
  if (typeof id !== 'string' || typeof issue !== 'string') return null;
  const stake = Number(amount);
  return {
    id,
    issue,
    amount: Number.isFinite(stake) ? stake : 0,
    createdAt: textOf(createdAt) ?? '',
    user: lireParieur(user),
  };
}

export function lirePageParisPublics(body: unknown): PublicBetsPage {
  const { items, nextCursor, hasMore } = fieldsOf(body);
  const cursor = filledText(nextCursor);
  return {
    items: Array.isArray(items) ? items.flatMap((item) => lirePariPublic(item) ?? []) : [],
    nextCursor: cursor,
    hasMore: hasMore === true && cursor !== null,
  };
}
