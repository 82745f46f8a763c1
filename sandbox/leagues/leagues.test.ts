/*
 * Exercises the leagues through the API, with a new world for each test so that none sees
 * another's state. `open` founds a small league, and its `ask` and `bet` send requests as a named
 * member. The tests cover rights by role, what others see of a bet, the league's own betting,
 * codes, and the members whom the sandbox plays. Some reach into the world directly, to close or
 * settle an event or move the clock.
 */
import { createApi } from '../api.ts';
import { DAY } from '../base/clock.ts';
import { purse } from '../base/ledger.ts';
import { createMishaps } from '../base/mishaps.ts';
import { createWorld } from '../base/world.ts';
import { createLife } from '../life.ts';
import { restraintsOf } from '../responsible/restraints.ts';
import type { Settings } from './league.ts';
import { eventsOpenTo } from './leagueBets.ts';
import { leaguesIn } from './leagues.ts';

/** Noor owns it, Malo is its admin, Awa and Jade are members; Ines is not in it. */
function open(settings: Partial<Settings> = {}) {
  const world = createWorld();
  const api = createApi(world, createMishaps());
  const idOf = (name: string) => world.findMember(name)?.id ?? '';
  const league = leaguesIn(world).add('Essai', ['noor', 'malo', 'awa', 'jade'].map(idOf), settings);
  // Seats follow the order of the names, so index 1 is Malo.
  Object.assign(league.seats[1] ?? {}, { role: 'ADMIN' });
  const message = leaguesIn(world).write(league, idOf('jade'), { content: 'Salut' });
  const [event] = eventsOpenTo(world, league);
  if (!event) throw new Error('No event is open.');

  // Takes a line such as 'PATCH ~/pin' and sends it as `name`, with a new session at each call.
  // The answer's fields come back beside `http`, the status code.
  async function ask(name: string, line: string, body?: object) {
    const member = world.findMember(name);
    const filled = (text: string) =>
      text
        .replace('~', `/groups/${league.id}`)
        .replace('MESSAGE', message.id)
        .replace(/@(\w+)/, (_, one) => idOf(one));
    const [method, path] = filled(line).split(' ');
    const headers = { authorization: `Bearer ${member && world.sessions.open(member).accessToken}` };
    // The body is filled in after it has become JSON, so the same shorthands work inside its
    // values.
    const answer = await api.request(`/api/v1${path}`, { method, headers, body: body && filled(JSON.stringify(body)) });
    // Named `http` because some answers have a `status` field of their own, such as
    // 'PENDING_APPROVAL'.
    return { ...(await answer.json()), http: answer.status };
  }
  // Always bets on the league's first open event and inside the league; a bet with the whole
  // community goes through `ask` without a `groupId`.
  const bet = (name: string, issue: string, amount: number) =>
    ask(name, 'POST /bets/cascade', { eventId: event.id, issue, amount, groupId: league.id });
  return { world, league, event, idOf, ask, bet };
}

// Each row gives a request, its body and the lowest role that may send it.
test.each<[string, object | undefined, string]>([
  ['GET ~/messages', undefined, 'awa'],
  ['PATCH ~', { name: 'Autre nom' }, 'malo'],
  ['PATCH ~', { leaderboardVisibility: 'HIDDEN' }, 'noor'],
  ['POST ~/invite', { userId: '@ines' }, 'malo'],
  ['POST ~/invite-link', undefined, 'malo'],
  ['PATCH ~/pin', { messageId: 'MESSAGE' }, 'malo'],
  ['DELETE ~/messages/MESSAGE', undefined, 'malo'],
  ['DELETE ~/members/@jade', undefined, 'malo'],
  ['DELETE ~/members/@malo', undefined, 'noor'],
  ['PATCH ~/members/@jade/role', { role: 'ADMIN' }, 'noor'],
  ['POST ~/transfer-ownership', { newOwnerId: '@jade' }, 'noor'],
  ['DELETE ~', undefined, 'noor'],
])('%s %j is refused to everybody below %s', async (line, body, lowest) => {
  const { ask } = open();
  const rising = ['ines', 'awa', 'malo', 'noor'];
  // For 'malo', this asks as ines and awa. All requests of a row share one league, so a refused
  // one must change nothing or the last could fail.
  for (const name of rising.slice(0, rising.indexOf(lowest))) expect((await ask(name, line, body)).http).toBe(403);
  expect((await ask(lowest, line, body)).http).toBeLessThan(300);
});

test.each([
  ['PUBLIC', [true, true], [true, true]],
  ['AMOUNT_HIDDEN', [true, false], [true, false]],
  ['ANONYMOUS', [false, false], [false, false]],
  ['AFTER_CLOSE', [false, false], [true, true]],
] as const)(
  "under %s another member's name and stake are served %j, and %j once closed",
  async (betVisibility, before, after) => {
    const { world, event, ask, bet } = open({ betVisibility });
    // An unusual stake, so that its digits in an answer can only come from this bet.
    await bet('malo', 'A', 123_400);
    async function served() {
      const lists = await Promise.all(
        ['bets', 'activity', 'activity-overview'].map((list) => ask('noor', `GET ~/${list}`)),
      );
      // An event's own faces are those of the whole community.
      const text = JSON.stringify(lists, (key, value) =>
        ['event', 'friendsWhoBet'].includes(key) ? undefined : value,
      );
      // The quotes and the colon tie the match to whole JSON values: a longer text that mentions
      // malo doesn't count.
      return [text.includes('"malo"'), text.includes(':123400')];
    }
    expect(await served()).toEqual(before);
    // The event is no longer 'OPEN', which changes the outcome for 'AFTER_CLOSE' alone.
    world.market.startPoolPhase(event);
    expect(await served()).toEqual(after);
  },
);

test('an admin removes another admin, and never the owner', async () => {
  const { league, ask } = open();
  // Awa becomes a second admin, so that Malo faces an equal.
  Object.assign(league.seats[2] ?? {}, { role: 'ADMIN' });
  expect((await ask('malo', 'DELETE ~/members/@noor')).http).toBe(403);
  expect((await ask('malo', 'DELETE ~/members/@awa')).http).toBe(200);
});

test('a hidden ranking is hidden from members alone', async () => {
  const { ask } = open({ leaderboardVisibility: 'HIDDEN' });
  expect(await ask('awa', 'GET ~/leaderboard')).toMatchObject({ leaderboard: [], myPosition: null });
  // The list puts the owner first, so this is Noor's entry, seen by Awa. Her own entry would keep
  // its figures.
  expect((await ask('awa', 'GET ~/members')).data[0].stats.wonBets).toBeNull();
  // Malo may moderate, and so gets the whole ranking whatever the setting says.
  expect((await ask('malo', 'GET ~/leaderboard')).leaderboard).toHaveLength(4);
});

test("a bet keeps to the league's rules, meets the league's bets alone and counts in its ranking", async () => {
  const { world, event, idOf, ask, bet } = open({ minBetAmount: 200_000, maxBetAmount: 500_000 });
  const before = world.ledger.balance(purse(idOf('noor')));
  // In turn: not a member, under the minimum of 200,000, over the maximum of 500,000.
  const refusals = await Promise.all([bet('ines', 'A', 200_000), bet('noor', 'A', 100_000), bet('noor', 'A', 600_000)]);
  expect(refusals.map(({ error }) => error)).toEqual([
    'group_bet_not_member',
    'group_bet_amount_below_min',
    'group_bet_amount_above_max',
  ]);

  // On the opposite issue and large enough to cover Noor's stake, yet outside the league, so her
  // bet below finds nothing to match.
  await ask('ines', 'POST /bets/cascade', { eventId: event.id, issue: 'B', amount: 2_000_000 });
  expect(await bet('noor', 'A', 200_000)).toMatchObject({ totalMatched: 0 });
  expect(await bet('malo', 'B', 200_000)).toMatchObject({ totalMatched: 200_000 });
  // Charged once: the two refused bets took nothing.
  expect(world.ledger.balance(purse(idOf('noor')))).toBe(before - 200_000);
  // 300,000 lies within the league's bounds, so only Awa's own limit can refuse it.
  restraintsOf(world, idOf('awa')).limits.maxBetAmount = 200_000;
  expect((await bet('awa', 'A', 300_000)).error).toBe('bet_exceeds_max_amount');
  // Leaving counts Malo's own open bet; ending the league counts his and Noor's.
  expect(await ask('malo', 'POST ~/leave')).toMatchObject({ error: 'group_leave_open_bets', openBets: 1 });
  expect(await ask('noor', 'DELETE ~')).toMatchObject({ error: 'group_has_open_bets', openBets: 2 });

  world.market.settle(event, 'A');
  const { leaderboard } = await ask('awa', 'GET ~/leaderboard');
  // Noor wins 180,000 from Malo's 200,000, the other 20,000 being held back. Awa, whose bet was
  // refused, and Jade stay at 0.
  expect(leaderboard.map(({ profit }: { profit: number }) => profit)).toEqual([180_000, 0, 0, -200_000]);
  expect((await ask('malo', 'POST ~/leave')).http).toBe(200);
  world.market.audit();
});

test('a code joins, waits or is refused', async () => {
  const { world, ask } = open();
  // Four members in the plan, and Noor makes five.
  expect((await ask('noor', 'POST /groups/join/GOURMET26')).data.group.memberCount).toBe(5);
  expect((await ask('noor', 'POST /groups/join/GOURMET26')).error).toBe('group_member_exists');
  expect((await ask('noor', 'POST /groups/join/CERCLE26')).status).toBe('PENDING_APPROVAL');
  expect((await ask('noor', 'POST /groups/join/COMPLET26')).error).toBe('group_full');
  // Eight days on, the same code no longer opens anything, even for somebody who never used it.
  world.clock.advance(8 * DAY);
  expect((await ask('malo', 'POST /groups/join/GOURMET26')).http).toBe(404);
});

test('the others accept, answer and take the other side', async () => {
  const { world, league, ask, bet } = open();
  await ask('noor', 'POST ~/invite', { userId: '@ines' });
  await ask('noor', 'POST ~/messages', { content: 'Qui me suit ?' });
  await bet('noor', 'A', 100_000);
  const life = createLife(world);
  // Four steps, as newcomers are let in at each fourth one; too few for an unprompted message or
  // bet.
  for (let moment = 0; moment < 4; moment += 1) life.step();
  expect(league.seats).toHaveLength(5);
  // Jade's 'Salut', Noor's question and a single reply: once a played member has the last word,
  // the others keep quiet.
  expect(league.messages.filter(({ type = 'TEXT' }) => type === 'TEXT')).toHaveLength(3);
  // Noor's 100,000 on 'A' was met by a played member's equal stake on 'B'.
  expect(league.bets.map(({ status }) => status)).toEqual(['MATCHED', 'MATCHED']);
  world.market.audit();
});
