/*
 * Exercises friendships and challenges through the API, as two named members of a world made
 * afresh for each test. `open` prepares the members, an event and a view of both balances;
 * `openAsFriends` also accepts the request that is waiting from the second member. Time and the
 * market are moved by hand, so the outcomes don't depend on real waiting.
 */
import { createApi } from '../api.ts';
import { DAY, MINUTE } from '../base/clock.ts';
import { purse } from '../base/ledger.ts';
import { createMishaps } from '../base/mishaps.ts';
import type { Member } from '../base/types.ts';
import { createWorld } from '../base/world.ts';

function open() {
  const world = createWorld();
  const api = createApi(world, createMishaps());
  const named = (name: string) => {
    const member = world.findMember(name);
    if (!member) throw new Error(`There is no ${name}.`);
    return member;
  };
  // The line is a method and a path parted by one space, so the path itself can't hold any. Each
  // call opens a new session. The JSON is spread after the status, so a `code` field in the answer
  // would replace the HTTP one.
  const as = (member: Member) => async (line: string, body?: object) => {
    const [method, path] = line.split(' ');
    const headers = { authorization: `Bearer ${world.sessions.open(member).accessToken}` };
    const answer = await api.request(`/api/v1${path}`, { method, headers, body: body && JSON.stringify(body) });
    return { code: answer.status, ...(await answer.json()) };
  };
  const [me, karim] = [named('noor'), named('karim_b')];
  // Betting must stay open for more than two days because a later test advances the clock by a day
  // and a minute.
  const template = world.events.find(
    ({ outcomes, bettingClosesAt }) => outcomes.length === 2 && bettingClosesAt > world.clock.now() + 2 * DAY,
  );
  if (!template) throw new Error('No event stays open.');
  // A shallow copy: the outcomes are shared with the template, but the new id lets
  // `/bets?eventId=fresh` ask for this event alone.
  const event = { ...template, id: 'fresh' };
  world.events.push(event);
  // The order is me, then karim; the expected results and gains below follow it.
  const balances = () => [me, karim].map(({ id }) => world.ledger.balance(purse(id)));
  return { world, me: as(me), karim: as(karim), ids: { me: me.id, karim: karim.id }, event, balances };
}

async function openAsFriends() {
  const all = open();
  const { data } = await all.me('GET /social/friends/requests');
  // More than one member may be asking, so the request is picked by its sender, not by its place.
  const request = data.find(({ from }: { from: { id: string } }) => from.id === all.ids.karim);
  await all.me(`POST /social/friends/request/${request.id}/respond`, { action: 'ACCEPT' });
  return all;
}

test('a request makes two members friends; answered, it is gone', async () => {
  const { me, karim, ids } = open();
  const friendsOf = async (ask: typeof me) =>
    (await ask('GET /social/friends')).data.map(({ id }: { id: string }) => id);
  // Relies on karim_b coming first among the seeded askers, as the checks below look at his
  // friends.
  const [first] = (await me('GET /social/friends/requests')).data;
  const answer = () => me(`POST /social/friends/request/${first.id}/respond`, { action: 'ACCEPT' });
  // The first answer takes the request off the list, so the same call made again finds nothing.
  expect([(await answer()).code, (await answer()).code]).toEqual([200, 404]);
  expect(await friendsOf(karim)).toContain(ids.me);
  expect(await karim('POST /social/friends/request', { friendId: ids.me })).toMatchObject({
    code: 409,
    message: expect.stringContaining('déjà'),
  });
  // One side ends the friendship and the other side's list is read, which shows that both are
  // updated.
  await me(`DELETE /social/friends/${ids.karim}`);
  expect(await friendsOf(karim)).not.toContain(ids.me);
});

test.each([
  { what: 'is won', winner: 'B', results: ['lost', 'won'], gains: [-2000, 1800] },
  { what: 'is called off', winner: null, results: ['refunded', 'refunded'], gains: [0, 0] },
])('an accepted challenge takes both stakes, until it $what', async ({ winner, results, gains }) => {
  const { world, me, karim, ids, event, balances } = await openAsFriends();
  const before = balances();
  const offer = { toUserId: ids.karim, eventId: event.id, issue: 'A', amount: 200_000 };
  const { id } = await me('POST /social/challenges', offer);
  // An offer moves no money yet; both stakes leave the purses on acceptance.
  expect(balances()).toEqual(before);

  const respond = () => karim(`POST /social/challenges/${id}/respond`, { action: 'ACCEPT' });
  expect((await respond()).status).toBe('ACCEPTED');
  expect(await respond()).toMatchObject({ code: 409, error: 'challenge_not_pending' });
  expect(balances()).toEqual(before.map((balance) => balance - 200_000));
  const [bet] = (await me(`GET /bets?eventId=${event.id}`)).data;
  expect(bet).toMatchObject({ origin: 'CHALLENGE', status: 'MATCHED', opponentUsername: expect.any(String) });
  expect(await me(`POST /bets/${bet.id}/cancel`)).toMatchObject({ error: 'bet_irrevocable_market' });

  world.market.settle(event, winner);
  expect(balances().map((balance, index) => (balance - (before[index] ?? 0)) / 100)).toEqual(gains);
  const resultFor = async (ask: typeof me) =>
    (await ask('GET /social/challenges')).data.find((one: { id: string }) => one.id === id).result;
  expect([await resultFor(me), await resultFor(karim)]).toEqual(results);
  world.market.audit();
});

test('refused, taken back or expired, a challenge moves nothing', async () => {
  const { world, me, karim, ids, event, balances } = await openAsFriends();
  const before = balances();
  // 'nobody' matches no member, which accounts for the one skipped entry in each answer.
  const offer = { toUserIds: [ids.karim, 'nobody'], eventId: event.id, issue: 'A', amount: 200_000 };
  const offered = async () => {
    const { created, skipped } = await me('POST /social/challenges/multi', offer);
    expect(skipped).toHaveLength(1);
    return created[0].id;
  };
  const [refused, takenBack, late] = [await offered(), await offered(), await offered()];
  const respond = (id: string, action: string) => karim(`POST /social/challenges/${id}/respond`, { action });
  expect((await respond(refused, 'DECLINE')).status).toBe('DECLINED');
  expect((await me(`DELETE /social/challenges/${takenBack}`)).status).toBe('CANCELLED');
  // At this point `late` alone is still pending. The advance makes it expire, so all three then
  // refuse in the same way.
  world.clock.advance(DAY + MINUTE);
  for (const id of [refused, takenBack, late]) {
    expect(await respond(id, 'ACCEPT')).toMatchObject({ code: 409, error: 'challenge_not_pending' });
  }
  expect(balances()).toEqual(before);
});

test('a friend whom nobody plays answers after a while', async () => {
  const { world, me, event } = open();
  const offer = { toUserId: world.findMember('rosalie')?.id, eventId: event.id, issue: 'A', amount: 200_000 };
  const { id } = await me('POST /social/challenges', offer);
  const status = async () =>
    (await me('GET /social/challenges')).data.find((one: { id: string }) => one.id === id).status;
  // Advancing the clock wakes nobody by itself here: telling the market something gives its
  // listeners the occasion to look at the time again.
  const somethingHappens = () => world.market.tell({ kind: 'opened', event, bets: [] });
  somethingHappens();
  expect(await status()).toBe('PENDING');
  world.clock.advance(MINUTE);
  somethingHappens();
  // Which answer comes is left open; the test asks just that one has come.
  expect(['ACCEPTED', 'DECLINED']).toContain(await status());
  world.market.audit();
});
