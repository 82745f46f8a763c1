import { READY_MEMBERS } from '../../sandbox/members/readyMembers.ts';
import type { Sandbox } from '../../sandbox/startSandbox.ts';
import type { Lookup } from './visit.ts';

function one<Item>(items: readonly Item[], fits: (item: Item) => boolean = () => true) {
  const found = items.find(fits);
  if (found === undefined) throw new Error('The sandbox has nothing that fits this visit.');
  return found;
}

/** Signs the ready member in, and answers that session with the means to look ids up. */
export async function lookUpIn({ url, world }: Sandbox) {
  const { email, password } = READY_MEMBERS.ready;
  async function ask(path: string, request: RequestInit) {
    const answer = await fetch(`${url}/api/v1${path}`, request);
    if (!answer.ok) throw new Error(`${path} answered ${answer.status}.`);
    return answer.json();
  }
  const session: { accessToken: string; refreshToken: string; user: { id: string } } = await ask('/auth/login', {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ email, password }),
  });
  const get = (path: string) => ask(path, { headers: { Authorization: `Bearer ${session.accessToken}` } });
  const lookup: Lookup = { world, me: one(world.members, ({ id }) => id === session.user.id), get, one };
  return { session, lookup };
}
