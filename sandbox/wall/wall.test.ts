import { createApi } from '../api.ts';
import { DAY, MINUTE } from '../base/clock.ts';
import { purse } from '../base/ledger.ts';
import { createMishaps } from '../base/mishaps.ts';
import type { Member } from '../base/types.ts';
import { createWorld } from '../base/world.ts';
import { keepTime } from '../events/timeline.ts';
import { createLife } from '../life.ts';
import { wallIn } from './klashs.ts';

/** A new event, on which Awa has posted 5 000 ZUV. */
async function open(offer = {}) {
  const world = createWorld();
  const api = createApi(world, createMishaps());
  const [awa, malo] = [world.findMember('awa'), world.findMember('malo')];
  const template = world.events.find(({ status, outcomes }) => status === 'OPEN' && outcomes.length === 2);
  if (!awa || !malo || !template) throw new Error('The world lacks members or events.');
  const end = world.clock.now() + DAY;
  const event = { ...template, id: 'fresh', bettingClosesAt: end, closesAt: end, resultAt: end, destiny: 'A' };
  world.events.push(event);
  const as = (member: Member) => async (line: string, body?: object) => {
    const [method, path] = line.split(' ');
    const headers = { authorization: `Bearer ${world.sessions.open(member).accessToken}` };
    return (await api.request(`/api/v1${path}`, { method, headers, body: body && JSON.stringify(body) })).json();
  };
  const before = [awa, malo].map(({ id }) => world.ledger.balance(purse(id)));
  const gains = () =>
    [awa, malo].map(({ id }, index) => (world.ledger.balance(purse(id)) - (before[index] ?? 0)) / 100);
  const posted = await as(awa)('POST /wall', { eventId: event.id, issue: 'A', amount: 500_000, ...offer });
  const path = `/wall/${posted.wallBet?.id}`;
  const take = (zuv: number, member = malo) => as(member)(`POST ${path}/accept`, { amount: zuv * 100 });
  return { world, event, awa, malo, as, posted, path, take, gains };
}

test('what was taken is settled like any bet, and the rest comes back when betting closes', async () => {
  const { world, event, malo, as, path, take, gains } = await open();
  await take(2000);
  expect(gains()).toEqual([-5000, -2000]);
  world.market.audit();
  world.clock.advance(DAY);
  keepTime(world.clock, world.market, event);
  expect(gains()).toEqual([1800, -2000]);
  expect(await as(malo)(`GET ${path}`)).toMatchObject({ status: 'RELEASED' });
  world.market.audit();
});

test.each([
  [{}, [999], 'wall_bet_amount_below_minimum'],
  [{}, [4000, 2000], 'wall_bet_amount_out_of_range'],
  [{ rangeMin: 200_000, rangeMax: 300_000 }, [1000], 'wall_bet_amount_out_of_range'],
  [{ rangeMin: 200_000, rangeMax: 300_000 }, [2000, 1000], undefined],
  [{}, [5000, 1000], 'wall_bet_already_taken'],
])('on %j the takes %j end with %s', async (offer, takes, error) => {
  const { take } = await open(offer);
  let last: { error?: string } = {};
  for (const zuv of takes) last = await take(zuv);
  expect(last.error).toBe(error);
});

test('only its poster takes a klash down, once, and never takes it', async () => {
  const { awa, malo, as, path, take, gains } = await open();
  expect((await take(1000, awa)).error).toBe('wall_bet_self_accept_forbidden');
  await as(malo)(`DELETE ${path}`);
  expect(gains()).toEqual([-5000, 0]);
  await as(awa)(`DELETE ${path}`);
  expect((await as(awa)(`DELETE ${path}`)).error).toBe('wall_bet_closed');
  expect(gains()).toEqual([0, 0]);
});

test('no answer names the poster of an anonymous klash', async () => {
  const { awa, malo, as, posted, path, take } = await open({ isAnonymous: true, taunt: 'Signé awa' });
  const { acceptorBetId } = await take(1000);
  const { matches } = await as(malo)(`GET /bets/${acceptorBetId}`);
  await as(awa)(`POST /matches/${matches[0].id}/messages`, { content: 'Bonne chance' });
  const paths = [
    path,
    `/bets/${acceptorBetId}`,
    `/matches/${matches[0].id}/messages`,
    ...['', '/wall', '/bets', '/top-contributors'].map((end) => `/events/fresh${end}`),
  ];
  for (const one of paths)
    expect(JSON.stringify(await as(malo)(`GET ${one}`))).not.toMatch(new RegExp(`${awa.id}|awa`));
  for (const query of ['q=awa', `userId=${awa.id}`]) {
    expect(JSON.stringify(await as(malo)(`GET /wall?${query}`))).not.toContain(posted.wallBet.id);
  }
});

test('the others post and take by themselves, and the sums hold', async () => {
  const { world } = await open();
  const { all } = wallIn(world);
  const counts = () => [all.length, all.flatMap(({ takes }) => takes).length];
  const [klashs = 0, takes = 0] = counts();
  const life = createLife(world);
  for (let step = 0; step < 150; step += 1) {
    world.clock.advance(MINUTE);
    life.step();
  }
  expect(counts()[0]).toBeGreaterThan(klashs);
  expect(counts()[1]).toBeGreaterThan(takes);
  world.market.audit();
});
