import { createApi } from '../api.ts';
import { DAY } from '../base/clock.ts';
import { purse } from '../base/ledger.ts';
import { createMishaps } from '../base/mishaps.ts';
import { createWorld } from '../base/world.ts';
import { newMember } from '../members/members.ts';
import { READY_MEMBERS } from '../members/readyMembers.ts';
import { inboxOf } from '../notifications/inbox.ts';
import { followMarket, recordDeed } from './deeds.ts';
import { progressOf } from './progress.ts';

function open(name: string | null = READY_MEMBERS.ready.username) {
  const world = createWorld();
  const api = createApi(world, createMishaps());
  const member = world.findMember(name) ?? newMember(world.random, world.clock.now(), 'nova', 'nova@zebrolan.example');
  if (!world.members.includes(member)) world.members.push(member);
  const ask = async (line: string, body?: object) => {
    const [method, path] = line.split(' ');
    const headers = { authorization: `Bearer ${world.sessions.open(member).accessToken}` };
    return (await api.request(`/api/v1${path}`, { method, headers, body: body && JSON.stringify(body) })).json();
  };
  return { world, member, ask, progress: progressOf(world, member.id) };
}

test.each(['ready', 'friend', 'twoFactor'] as const)(
  'a few ordinary deeds raise no ceremony for the %s member',
  async (who) => {
    const { world, member, ask, progress } = open(READY_MEMBERS[who].username);
    const before = { ...(await ask('GET /xp/me')), unlocked: progress.unlocked.size };
    for (const deed of ['bet', 'bet', 'bet', 'win', 'post', 'comment', 'klash', 'prediction', 'twoFactor'] as const) {
      recordDeed(world, member.id, deed);
    }
    const after = await ask('GET /xp/me');
    expect(after.totalXP).toBeGreaterThan(before.totalXP);
    expect([after.level, progress.unlocked.size]).toEqual([before.level, before.unlocked]);
    expect((await ask('GET /daily-rewards/status')).lastClaimAt).toBeNull();
  },
);

test('a bet finishes a mission, which pays once, in experience alone', async () => {
  const { world, member, ask } = open();
  followMarket(world);
  const [{ id }] = (await ask('GET /missions')).season;
  expect(await ask(`POST /missions/${id}/claim`)).toEqual({ message: "Cette mission n'est pas terminée." });
  const held = world.market.betsOf(member.id).map(({ eventId }) => eventId);
  const event = world.events.find((one) => one.status === 'OPEN' && !held.includes(one.id));
  if (!event) throw new Error('No event is open.');
  world.market.place(member, event, { issue: event.outcomes[0]?.code ?? 'A', amount: 100_000 });
  const balance = world.ledger.balance(purse(member.id));
  const { totalXP } = await ask('GET /xp/me');

  expect(await ask(`POST /missions/${id}/claim`)).toEqual({ xpAwarded: 400 });
  expect(await ask('POST /missions/claim-all', { missionIds: [id] })).toEqual({ totalXpAwarded: 0 });
  expect(await ask('GET /xp/me')).toMatchObject({ level: 8, totalXP: totalXP + 400 });
  expect(inboxOf(world, member.id)[0]).toMatchObject({ type: 'LEVEL_UP', data: { level: 8 } });
  expect(world.ledger.balance(purse(member.id))).toBe(balance);
});

test('a day earns no more than its cap; the next goes on with the streak, a missed one ends it', async () => {
  const { world, member, ask, progress } = open();
  const start = progress.total;
  for (let count = 0; count < 5; count += 1) recordDeed(world, member.id, 'post');
  expect(progress.total - start).toBe(30);
  world.clock.advance(DAY);
  await ask('GET /daily-rewards/status');
  expect(await ask('GET /daily-rewards/status')).toMatchObject({ currentStreak: 4, totalXp: 15 });
  expect(progress.total - start).toBe(45);
  world.clock.advance(2 * DAY);
  expect(await ask('GET /daily-rewards/status')).toMatchObject({ currentStreak: 1 });
});

test('an invitation pays both members once, and a first post unlocks an achievement', async () => {
  const { world, member, ask, progress } = open(null);
  const inviter = progressOf(world, world.members[0]?.id ?? '');
  const start = inviter.total;
  await ask('POST /referrals/apply', { code: 'NOOR' });
  await ask('POST /referrals/apply', { code: 'NOOR' });
  expect([progress.total, inviter.total - start]).toEqual([100, 100]);
  recordDeed(world, member.id, 'post');
  expect((await ask('GET /profile/me')).unlockedAchievements).toMatchObject([{ id: 'post-1' }]);
});
