import { HOUR, MINUTE } from '../base/clock.ts';
import { perWorld } from '../base/feature.ts';
import { notFound, Refusal } from '../base/refusal.ts';
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { notify } from '../notifications/notify.ts';
import { deedNews } from '../notifications/socialNews.ts';
import { blocksIn } from './blocks.ts';

type FriendRequest = { id: string; fromId: string; toId: string; at: number };

/** How long somebody takes to say yes. */
const THINKING_TIME = 20_000;

/** Who asks the member that a person signs in as: one of them can be signed in as too. */
const ASKING = ['karim_b', 'awa'];

const QUARTER = 15 * MINUTE;
/** How long somebody stays after writing. */
const LINGERS_FOR = 3 * MINUTE;

/** When each member last wrote or closed the app. */
const lastSeenIn = perWorld(() => new Map<string, number>());

export const seeMember = (world: World, id: string) => void lastSeenIn(world).set(id, world.clock.now());

/** Members whom the sandbox plays come and go by the quarter of an hour; the others are there while their app is. */
export function presenceOf(world: World, { id, password }: Member) {
  const now = world.clock.now();
  const quarter = Math.floor(now / QUARTER);
  const rhythm = Number.parseInt(id.slice(0, 4), 16);
  const seenAt = lastSeenIn(world).get(id) ?? 0;
  const isPlayedHere = !password && ((rhythm + quarter) % 5 < 2 || now - seenAt < LINGERS_FOR);
  const isOnline = world.channel.isOnline(id) || isPlayedHere;
  const leftAt = Math.max(seenAt, quarter * QUARTER - ((rhythm % 90) + 3) * MINUTE);
  return { isOnline, lastSeen: new Date(isOnline ? now : leftAt).toISOString() };
}

/** While one of two friends has blocked the other, neither sees the other among their friends. */
export const friendsOf = (world: World, member: Member) =>
  world.members.filter(({ id }) => member.friends.includes(id) && !blocksIn(world).between(member.id, id));

function createFriendships(world: World) {
  const { clock, random } = world;
  const memberOf = (id: string) => world.members.find((member) => member.id === id && !member.blocked);
  const [ready] = world.members;
  let requests: FriendRequest[] = ASKING.flatMap((name, index) => {
    const from = world.findMember(name);
    const at = clock.now() - (index * 5 + 1) * HOUR;
    return ready && from && !from.friends.includes(ready.id)
      ? { id: `${from.id}-${ready.id}`, fromId: from.id, toId: ready.id, at }
      : [];
  });

  function ask(from: Member, toId: string) {
    const to = memberOf(toId);
    if (!to || to === from) throw notFound('Ce membre est introuvable.');
    if (from.friends.includes(toId)) throw new Refusal(409, 'Vous êtes déjà amis.');
    const isBetween = (one: FriendRequest) => [one.fromId, one.toId].every((id) => id === from.id || id === toId);
    if (requests.some(isBetween)) throw new Refusal(409, 'Une demande est déjà en attente entre vous.');
    requests.push({ id: random.id(), fromId: from.id, toId, at: clock.now() });
    notify(world, toId, deedNews(world, 'FRIEND_REQUEST', from.id));
  }

  /** Takes a request off the list, for the member on that end of it. */
  function take(id: string, end: 'fromId' | 'toId', member: Member) {
    const request = requests.find((one) => one.id === id && one[end] === member.id);
    if (!request) throw notFound('Cette demande est introuvable ou a déjà sa réponse.');
    requests = requests.filter((one) => one !== request);
    return request;
  }

  function answer(member: Member, id: string, accepts: boolean) {
    const from = memberOf(take(id, 'toId', member).fromId);
    if (!accepts || !from) return;
    member.friends.push(from.id);
    from.friends.push(member.id);
    const news = deedNews(world, 'FRIEND_ACCEPTED', member.id);
    notify(world, from.id, { ...news, message: news.title, title: { fr: 'Demande acceptée', en: 'Request accepted' } });
  }

  function part(member: Member, friendId: string) {
    const friend = world.members.find(({ id }) => id === friendId);
    if (!friend || !member.friends.includes(friendId)) throw notFound('Ce membre ne fait pas partie de tes amis.');
    member.friends = member.friends.filter((id) => id !== friendId);
    friend.friends = friend.friends.filter((id) => id !== member.id);
  }

  const crowd = world.members.filter(({ password, blocked }) => !password && !blocked);
  world.market.listen(() => {
    for (const { id, toId, at } of requests) {
      const asked = crowd.find((member) => member.id === toId);
      if (asked && clock.now() >= at + THINKING_TIME) answer(asked, id, true);
    }
  });

  return {
    ask,
    answer,
    part,
    withdraw: (member: Member, id: string) => void take(id, 'fromId', member),
    received: (member: Member) =>
      requests.filter(({ fromId, toId }) => toId === member.id && !blocksIn(world).between(fromId, toId)),
  };
}

const kept = new WeakMap<World, ReturnType<typeof createFriendships>>();

export function friendshipsIn(world: World) {
  const known = kept.get(world) ?? createFriendships(world);
  kept.set(world, known);
  return known;
}
