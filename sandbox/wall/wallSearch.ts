import { purse } from '../base/ledger.ts';
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { fold } from '../events/eventSearch.ts';
import { cardOf } from '../members/memberRecords.ts';
import { type SandboxKlash, takeBounds, wallIn } from './klashs.ts';

export type WallQuery = Record<string, string | undefined>;

const NUMBER_PREFIX = /^(klash +)?(#|n *[°º]|no?\.)?/;

const ORDERS = new Map<string | undefined, (klash: SandboxKlash) => number>([
  ['amount', ({ amount }) => -amount],
  ['closing', ({ event }) => event.bettingClosesAt],
]);

/** The open klashs that match the query, in its order; a member's own ones also once they are over. */
export function searchWall(world: World, viewer: Member, query: WallQuery): SandboxKlash[] {
  const asks = (name: string) => query[name] === 'true';
  const words = fold(query.q ?? '')
    .replace(NUMBER_PREFIX, '')
    .split(/\s+/);
  const balance = world.ledger.balance(purse(viewer.id));

  function matches(klash: SandboxKlash) {
    const { event, amount } = klash;
    // No search may lead from a member to their anonymous klashs.
    const poster = klash.isAnonymous ? null : cardOf(world, klash.posterId);
    const side = event.outcomes.find(({ code }) => code === klash.issue);
    const text = fold(
      [klash.code, event.title, event.subcategory, side?.label, poster && klash.taunt, poster?.username].join(' '),
    );
    return (
      (asks('mine') ? klash.posterId === viewer.id : klash.status === 'OPEN') &&
      (!query.eventId || event.id === query.eventId) &&
      (!query.userId || poster?.id === query.userId) &&
      (!asks('affordable') || takeBounds(klash).min <= balance) &&
      (!asks('anonymousOnly') || klash.isAnonymous) &&
      (!asks('negotiableOnly') || klash.range) &&
      (!query.minAmount || amount >= Number(query.minAmount)) &&
      (!query.maxAmount || amount <= Number(query.maxAmount)) &&
      (!query.category || [event.category, event.thematic].map(fold).includes(fold(query.category))) &&
      (!query.closingBefore || event.bettingClosesAt <= Date.parse(query.closingBefore)) &&
      words.every((word) => text.includes(word))
    );
  }

  const rank = ORDERS.get(query.sort) ?? (() => 0);
  return wallIn(world)
    .all.filter(matches)
    .sort((one, other) => rank(one) - rank(other) || other.createdAt - one.createdAt);
}

/** An event's wall keeps the klashs that were taken, after the open ones. */
export const wallOfEvent = (world: World, eventId: string) =>
  wallIn(world)
    .all.filter(({ event, status, takes }) => event.id === eventId && (status === 'OPEN' || takes.length > 0))
    .sort(
      (one, other) =>
        Number(other.status === 'OPEN') - Number(one.status === 'OPEN') || other.createdAt - one.createdAt,
    );
