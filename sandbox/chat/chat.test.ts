/*
 * Checks through the API, on a new world, that unread counts and message pages agree with each
 * other.
 */
import { createApi } from '../api.ts';
import { createMishaps } from '../base/mishaps.ts';
import { createWorld } from '../base/world.ts';

test('messages are unread until their chat is read', async () => {
  const world = createWorld();
  const api = createApi(world, createMishaps());
  const member = world.findMember('noor');
  const headers = { authorization: `Bearer ${member && world.sessions.open(member).accessToken}` };
  const ask = async (path: string, method = 'GET') =>
    (await api.request(`/api/v1/conversations${path}`, { method, headers })).json();
  const unread = async () => (await ask('')).data.map(({ unreadCount }: { unreadCount: number }) => unreadCount);
  // One count per chat, in the order of the list; the first must have unread messages for the last
  // step to prove anything.
  expect(await unread()).toEqual([2, 1, 0, 0]);
  const [{ id, lastMessage }] = (await ask('')).data;
  const page = await ask(`/${id}/messages?limit=2`);
  expect(page.messages.at(-1)).toEqual(lastMessage);
  // The cursor continues from the short page towards older messages, so the newest of these must
  // still be older than the cursor.
  const older = await ask(`/${id}/messages?limit=100&cursor=${page.nextCursor}`);
  expect([page.hasMore, older.hasMore, older.messages.at(-1).createdAt < page.nextCursor]).toEqual([true, false, true]);
  await ask(`/${id}/read`, 'POST');
  // Reading one chat clears its own count and leaves the others as they were.
  expect(await unread()).toEqual([0, 1, 0, 0]);
});
