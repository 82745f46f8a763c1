/*
 * Sums up the duels between the signed-in member and one friend. `duelsOf` turns their settled
 * challenges around to the member's point of view, latest first; one route counts wins, gains and
 * streaks from that list, and the other gives it out in pages. A friend without duels gets zeros
 * and an empty page.
 */
import { type Context, Hono } from 'hono';
import { signedIn } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { countOr } from '../events/eventSearch.ts';
import { challengesIn, commissionOn } from './challenges.ts';

/** The settled challenges between who asks and one friend, the latest first. */
function duelsOf(world: World, c: Context) {
  const member = signedIn(world, c);
  const friendId = c.req.param('id');
  // `of` returns a fresh array, so sorting it leaves the stored order alone.
  return challengesIn(world)
    .of(member)
    .filter(({ fromId, toId, resolvedAt }) => resolvedAt && (fromId === member.id ? toId : fromId) === friendId)
    .sort((one, other) => (other.resolvedAt ?? 0) - (one.resolvedAt ?? 0))
    .map(({ id, event, issue, fromId, amount, winnerId, resolvedAt = 0 }) => {
      // The issue is the challenger's. If the friend offered and chose B, both comparisons are
      // false, hence equal, and the first outcome, A, is the member's.
      const [mine, theirs] = (issue === 'A') === (fromId === member.id) ? event.outcomes : event.outcomes.toReversed();
      const decided = winnerId === member.id ? 'you' : 'them';
      const duel = {
        id,
        eventTitle: event.title,
        date: new Date(resolvedAt).toISOString(),
        winner: winnerId ? decided : 'draw',
        yourIssue: mine?.code,
        yourIssueLabel: mine?.label,
        theirIssue: theirs?.code,
        theirIssueLabel: theirs?.label,
      };
      // What a win adds beyond the member's own stake: the opponent's stake less the commission on
      // both.
      return { duel, gain: duel.winner === 'you' ? amount - commissionOn(amount) : 0 };
    });
}

export const headToHeadRoutes = (world: World) =>
  new Hono()
    .get('/social/friends/:id/h2h', (c) => {
      const all = duelsOf(world, c);
      const winners = all.map(({ duel }) => duel.winner);
      const gains = all.map(({ gain }) => gain);
      const count = (winner: string) => winners.filter((one) => one === winner).length;
      // The latest duel comes first, so the place of the first different winner is the streak's
      // length: you, you, them gives 2 for 'you' and 0 for 'them'. The added 'nobody' ends a
      // streak that spans all duels, and a draw ends either one.
      const streak = (winner: string) => [...winners, 'nobody'].findIndex((one) => one !== winner);
      return c.json({
        totalDuels: all.length,
        yourWins: count('you'),
        theirWins: count('them'),
        draws: count('draw'),
        lastDuelDate: all[0]?.duel.date ?? null,
        yourTotalGains: gains.reduce((total, gain) => total + gain, 0),
        yourBiggestWin: Math.max(0, ...gains),
        yourCurrentStreak: streak('you'),
        theirCurrentStreak: streak('them'),
      });
    })
    .get('/social/friends/:id/h2h/history', (c) => {
      const duels = duelsOf(world, c).map(({ duel }) => duel);
      const limit = countOr(c.req.query('limit'), 20);
      // Page 3 of 20 starts at 40. A page that is missing, zero, negative or not a number counts
      // as the first.
      const from = (Math.max(1, Number(c.req.query('page')) || 1) - 1) * limit;
      return c.json({ data: duels.slice(from, from + limit), meta: { total: duels.length } });
    });
