/*
 * Keeps, for each world, a map from member id to the set of ids followed, built on first use and
 * then shared live by readers and writers. Followers are not stored: they come from scanning the
 * sets.
 */
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';

const kept = new WeakMap<World, Map<string, Set<string>>>();

/** Whom each member follows: at first their friends and a few others. */
function followsIn(world: World) {
  const known = kept.get(world);
  if (known) return known;
  const { members } = world;
  const follows = new Map(
    members.map(({ id, friends }, index) => {
      // With ten members, index 5 picks 2, 7 and 4; a step that wraps round to the member is
      // filtered out below.
      const others = [7, 12, 19].map((step) => members[(index + step) % members.length]?.id ?? id);
      return [id, new Set([...friends, ...others].filter((other) => other !== id))];
    }),
  );
  kept.set(world, follows);
  return follows;
}

export function followedBy(world: World, { id }: Pick<Member, 'id'>): Set<string> {
  const follows = followsIn(world);
  const own = follows.get(id) ?? new Set<string>();
  follows.set(id, own);
  return own;
}

export const followersOf = (world: World, { id }: Pick<Member, 'id'>) =>
  [...followsIn(world)].filter(([, followed]) => followed.has(id)).map(([follower]) => follower);
