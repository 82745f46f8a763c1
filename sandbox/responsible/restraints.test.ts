import { createApi } from '../api.ts';
import { DAY } from '../base/clock.ts';
import { purse } from '../base/ledger.ts';
import { createMishaps } from '../base/mishaps.ts';
import type { Member } from '../base/types.ts';
import { createWorld } from '../base/world.ts';
import { READY_MEMBERS } from '../members/readyMembers.ts';
import { lossOfToday } from './restraints.ts';

const LIMITS = 'PUT /users/me/gambling-limits';
const STAKE = 200_000;

/** A new event, on which Malo has a klash open and has challenged Noor. */
async function open() {
  const world = createWorld();
  const api = createApi(world, createMishaps());
  const [me, friend] = [world.findMember('noor'), world.findMember('malo')];
  const template = world.events.find(({ status, outcomes }) => status === 'OPEN' && outcomes.length === 2);
  if (!me || !friend || !template) throw new Error('The world lacks members or events.');
  const end = world.clock.now() + 30 * DAY;
  world.events.push({ ...template, id: 'fresh', bettingClosesAt: end, closesAt: end, resultAt: end });
  const as = (member: Member) => async (line: string, body?: object) => {
    const [method, path] = line.split(' ');
    const headers = { authorization: `Bearer ${world.sessions.open(member).accessToken}` };
    return (await api.request(`/api/v1${path}`, { method, headers, body: body && JSON.stringify(body) })).json();
  };
  const [noor, malo] = [as(me), as(friend)];
  const stake = { eventId: 'fresh', issue: 'A', amount: STAKE };
  const { wallBet } = await malo('POST /wall', stake);
  const challenge = await malo('POST /social/challenges', { ...stake, toUserId: me.id });
  const [league] = (await noor('GET /groups/my')).data;
  const stakes = [
    () => noor('POST /bets/cascade', stake),
    () => noor('POST /wall', stake),
    () => noor(`POST /wall/${wallBet.id}/accept`, { amount: STAKE }),
    () => noor('POST /social/challenges', { ...stake, toUserId: friend.id }),
    () => noor(`POST /social/challenges/${challenge.id}/respond`, { action: 'ACCEPT' }),
    () => noor('POST /bets/cascade', { ...stake, groupId: league.id }),
  ];
  return { world, me, friend, noor, malo, stake, stakes, balance: () => world.ledger.balance(purse(me.id)) };
}

test.each([
  [LIMITS, { maxBetAmount: STAKE - 1 }, 'bet_exceeds_max_amount'],
  [LIMITS, { dailyLossLimit: STAKE - 1 }, 'daily_loss_limit_reached'],
  ['POST /users/me/pause', { duration: 'HOURS_24' }, 'account_paused'],
  ['POST /users/me/self-exclusion', { duration: 'PERMANENT' }, 'account_self_excluded'],
])('after %s %j every way to stake is refused, and says why', async (line, body, error) => {
  const { world, noor, stakes, balance } = await open();
  await noor(line, body);
  const had = balance();
  for (const tryIt of stakes) expect(await tryIt()).toMatchObject({ error });
  expect(balance()).toBe(had);
  world.market.audit();
});

test('a challenge sent before a pause takes nothing during it, and the friend is not told why', async () => {
  const { friend, noor, malo, stake, balance } = await open();
  const { id } = await noor('POST /social/challenges', { ...stake, toUserId: friend.id });
  await noor('POST /users/me/pause', { duration: 'DAYS_7' });
  const had = balance();
  const answer = await malo(`POST /social/challenges/${id}/respond`, { action: 'ACCEPT' });
  expect([answer.error, balance()]).toEqual(['challenge_challenger_insufficient_balance', had]);
});

test("stakes in play count towards the day's limit", async () => {
  const { world, me, noor, stake } = await open();
  await noor(LIMITS, { dailyLossLimit: lossOfToday(world, me.id) + 3 * STAKE });
  const errors = [];
  for (let count = 0; count < 30; count += 1) errors.push((await noor('POST /bets/cascade', stake)).error);
  expect([errors[0], errors.at(-1)]).toEqual([undefined, 'daily_loss_limit_reached']);
});

test('a lower limit holds at once; a higher one waits 72 hours, and for the end of a pause', async () => {
  const { world, noor } = await open();
  const limit = async () => (await noor('GET /users/me/gambling-limits')).maxBetAmount;
  await noor(LIMITS, { maxBetAmount: 500 });
  await noor(LIMITS, { maxBetAmount: 900 });
  world.clock.advance(3 * DAY - 60_000);
  expect(await limit()).toBe(500);
  world.clock.advance(60_000);
  expect(await limit()).toBe(900);

  await noor(LIMITS, { maxBetAmount: null });
  await noor('POST /users/me/pause', { duration: 'DAYS_7' });
  world.clock.advance(6 * DAY);
  expect(await limit()).toBe(900);
  world.clock.advance(DAY);
  expect(await limit()).toBeNull();
});

test('an account with matched bets stays, whatever the proof', async () => {
  const { world, noor } = await open();
  const answer = await noor('DELETE /users/me', { password: READY_MEMBERS.ready.password });
  expect(answer).toMatchObject({ error: 'account_has_open_bets', bets: expect.arrayContaining([expect.anything()]) });
  expect(world.findMember('noor')).toBeDefined();
});
