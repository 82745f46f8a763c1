import { fieldsOf, isRow, listOf, textOf } from '#/core/api/servedRows';
import type { Klash, KlashTake, WallPage } from '#/features/wall/klash';

export const isFiniteNumber = (value: unknown): value is number => Number.isFinite(value);

/** Nothing can be drawn or opened of a klash without an id. */
export const isKlash = (served: unknown): served is Klash => typeof fieldsOf(served).id === 'string';

export function klashOf(served: unknown): Klash {
  if (!isKlash(served) || !isFiniteNumber(served.remaining)) throw new Error('The answer is no klash');
  return served;
}

export function unwrapPage(body: unknown): WallPage {
  const { items, data, nextCursor, hasMore, total } = fieldsOf(body);
  return {
    items: listOf([body, items, data].find(Array.isArray)).filter(isKlash),
    nextCursor: textOf(nextCursor) ?? null,
    hasMore: hasMore === true,
    total: isFiniteNumber(total) ? total : null,
  };
}

function lireReleveur(user: unknown): KlashTake['user'] {
  const { id, username, avatarUrl } = fieldsOf(user);
  if (typeof id !== 'string' || typeof username !== 'string' || !username) return null;
  return { id, username, avatarUrl: textOf(avatarUrl) ?? null };
}

export const lireReleves = (list: unknown): KlashTake[] =>
  listOf(list).flatMap((row) => {
    const { amount, createdAt, user, betId, posterBetId } = fieldsOf(row);
    if (!isFiniteNumber(amount) || typeof createdAt !== 'string') return [];
    return {
      amount,
      createdAt,
      user: lireReleveur(user),
      ...(typeof betId === 'string' && { betId }),
      ...(typeof posterBetId === 'string' && { posterBetId }),
    };
  });

/** A record that comes alone or under `data`. */
export const unwrapped = (body: unknown) => fieldsOf(body).data ?? body;

export function lireDetail(body: unknown): Klash {
  const klash = unwrapped(body);
  if (!isRow(klash) || klash.acceptances === undefined) return klash as Klash;
  return { ...klash, acceptances: lireReleves(klash.acceptances) } as Klash;
}
