/*
 * Runs the API in memory against a new world for each test and checks what privacy choices,
 * sessions and blocks do to other members. open() gives three signed-in callers: noor, one of
 * noor's friends and a stranger. The tests change something as one caller and look at the result
 * as another, or straight in the world's own data.
 */
import { createApi } from '../api.ts';
import { createMishaps } from '../base/mishaps.ts';
import type { Member } from '../base/types.ts';
import { createWorld } from '../base/world.ts';

function open() {
  const world = createWorld();
  const api = createApi(world, createMishaps());
  // Opens a new session per call, so calling it twice for one member gives two devices. It throws
  // when the world has no suitable member, which stops the test before it can pass for the wrong
  // reason.
  const device = (member?: Member) => {
    if (!member) throw new Error('There is no such member.');
    const headers = { authorization: `Bearer ${world.sessions.open(member).accessToken}` };
    return async (line: string, body?: object) => {
      const [method, path] = line.split(' ');
      const answer = await api.request(`/api/v1${path}`, { method, headers, body: body && JSON.stringify(body) });
      // An empty answer is read as {}. The status is written last, so a field called code in the
      // body would lose to it.
      return { ...JSON.parse((await answer.text()) || '{}'), code: answer.status };
    };
  };
  const noor = world.findMember('noor') as Member;
  const friend = device(world.members.find(({ id }) => noor.friends.includes(id)));
  const stranger = device(
    world.members.find(({ id, blocked }) => id !== noor.id && !blocked && !noor.friends.includes(id)),
  );
  return { world, noor, device, me: device(noor), friend, stranger };
}

test.each([
  ['PUBLIC', true, true],
  ['FRIENDS', true, false],
  ['PRIVATE', false, false],
])('%s bets are named to a friend: %p, to a stranger: %p', async (betsVisibility, toFriend, toStranger) => {
  const { world, noor, me, friend, stranger } = open();
  await me('PATCH /users/me/privacy', { betsVisibility });
  // An anonymous bet would be nameless for all three viewers, noor included, and would show
  // nothing about the setting.
  const bet = world.market.betsOf(noor.id).findLast(({ isAnonymous }) => !isAnonymous);
  const isNamed = async (viewer: typeof me) => {
    const { items } = await viewer(`GET /events/${bet?.eventId}/bets?limit=50`);
    return items.find(({ id }: { id: string }) => id === bet?.id).user !== null;
  };
  // The first value stays true in every row: members see their own name even with PRIVATE.
  expect(await Promise.all([me, friend, stranger].map(isNamed))).toEqual([true, toFriend, toStranger]);
});

test.each([
  ['EVERYONE', 201, 201],
  ['FRIENDS', 201, 403],
  ['NOBODY', 403, 403],
])('with messages from %s a friend gets %p, a stranger %p', async (dmPolicy, ...codes) => {
  const { noor, me, friend, stranger } = open();
  await me('PATCH /users/me/privacy', { dmPolicy });
  // Opening the conversation comes first because its id is part of the next path; the status of
  // the message itself is what gets compared.
  const write = async (sender: typeof me) => {
    const { id } = await sender(`POST /conversations/with/${noor.id}`);
    return (await sender(`POST /conversations/${id}/messages`, { content: 'Salut' })).code;
  };
  expect([await write(friend), await write(stranger)]).toEqual(codes);
});

test('a device is signed out by its own member alone', async () => {
  const { noor, device, me, stranger } = open();
  const other = device(noor);
  // Relies on the first listed session being that of the asking device: deleting it must turn this
  // very device away with 401 below.
  const [{ familyId }] = (await other('GET /auth/sessions')).sessions;
  expect((await stranger(`DELETE /auth/sessions/${familyId}`)).code).toBe(404);
  await me(`DELETE /auth/sessions/${familyId}`);
  expect((await other('GET /auth/me')).code).toBe(401);
  expect(await me('POST /auth/sessions/revoke-others')).toMatchObject({ revoked: 2 });
  expect((await me('GET /auth/sessions')).sessions).toMatchObject([{ isCurrent: true }]);
});

test('a friend who was blocked from their chat is no friend after the unblocking', async () => {
  const { noor, me } = open();
  // Read before the block, since the last line expects this id to be gone from the same list.
  const [friendId] = noor.friends;
  const { id } = await me(`POST /conversations/with/${friendId}`);
  expect((await me(`POST /conversations/${id}/block`)).code).toBe(200);
  await me(`DELETE /social/users/${friendId}/block`);
  expect(noor.friends).not.toContain(friendId);
});
