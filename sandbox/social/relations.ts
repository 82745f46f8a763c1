/*
 * Tells whom a viewer may come across and how two members stand. Friendship wins over a request; a
 * pending one carries its id, which answering or withdrawing needs.
 */
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { blocksIn } from './blocks.ts';
import { friendshipsIn } from './friendships.ts';

/** The members whom one may come across. */
export const othersFor = (world: World, viewer: Member) =>
  world.members.filter((one) => one !== viewer && !one.blocked && !blocksIn(world).between(viewer.id, one.id));

export function relationOf(world: World, viewer: Member, member: Member) {
  if (viewer.friends.includes(member.id)) return { friendshipStatus: 'FRIENDS' };
  // Looks in the addressee's received list, which hides requests between blocked members, so such
  // a pair reads as NONE.
  const requestOf = (from: Member, to: Member) =>
    friendshipsIn(world)
      .received(to)
      .find(({ fromId }) => fromId === from.id);
  const sent = requestOf(viewer, member);
  if (sent) return { friendshipStatus: 'PENDING_SENT', friendshipId: sent.id };
  const received = requestOf(member, viewer);
  return received ? { friendshipStatus: 'PENDING_RECEIVED', friendshipId: received.id } : { friendshipStatus: 'NONE' };
}
