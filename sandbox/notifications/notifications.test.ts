import { createApi } from '../api.ts';
import { createMishaps } from '../base/mishaps.ts';
import { createWorld } from '../base/world.ts';
import { betsToSettle, settleNow } from '../betting/settleNow.ts';
import { blocksIn } from '../social/blocks.ts';
import { notifyOfBets } from './betNews.ts';
import { inboxOf } from './inbox.ts';
import { notify } from './notify.ts';

function open() {
  const world = createWorld();
  const api = createApi(world, createMishaps());
  const [me, other] = world.members;
  if (!me || !other) throw new Error('The sandbox has no members.');
  const ask = async (line: string, body?: object, member = me) => {
    const [method, path] = line.split(' ');
    const headers = { authorization: `Bearer ${world.sessions.open(member).accessToken}` };
    return (await api.request(`/api/v1${path}`, { method, headers, body: body && JSON.stringify(body) })).json();
  };
  return { world, me, other, ask };
}

test.each([
  [true, 'BET_WON'],
  [false, 'BET_LOST'],
])('a bet that is settled by hand (won: %s) is told as %s, and the money adds up', async (wins, type) => {
  const { world, ask } = open();
  notifyOfBets(world);
  const { count } = await ask('GET /notifications/unread-count');
  const betId = betsToSettle(world)[0]?.bet.id;
  settleNow(world, betId, wins);
  expect((await ask('GET /notifications')).data[0]).toMatchObject({ type, read: false, data: { betId } });
  expect((await ask('GET /app/bootstrap')).unreadNotifications).toBeGreaterThan(count);
  world.market.audit();
});

test("pages follow each other, and nobody marks another member's", async () => {
  const { world, me, other, ask } = open();
  const first = await ask('GET /notifications?limit=3');
  const second = await ask(`GET /notifications?limit=3&cursor=${first.meta.nextCursor}`);
  const ids = (rows: { id: string }[]) => rows.map(({ id }) => id);
  expect(ids([...first.data, ...second.data])).toEqual(ids(inboxOf(world, me.id).slice(0, 6)));
  await ask(`PATCH /notifications/${first.data[0].id}/read`, undefined, other);
  expect(inboxOf(world, me.id)[0]?.read).toBe(false);
});

test('a switch takes the alert away and keeps the row; a blocked member is not heard of', async () => {
  const { world, me, other, ask } = open();
  const push = jest.spyOn(world.channel, 'push');
  const before = inboxOf(world, me.id).length;
  const follow = () => notify(world, me.id, { type: 'NEW_FOLLOWER', title: 'te suit', actorId: other.id });
  await ask('PATCH /notifications/preferences', { notifSocialEnabled: false });
  follow();
  expect(push.mock.calls[0]).toEqual([expect.anything(), 'notification:new', undefined]);
  blocksIn(world).add(me.id, other.id);
  follow();
  expect(inboxOf(world, me.id)).toHaveLength(before + 1);
});
