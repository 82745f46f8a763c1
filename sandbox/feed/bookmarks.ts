import type { World } from '../base/world.ts';

const saved = new WeakMap<World, Map<string, Set<string>>>();

/** Ids of what a member has saved: events and posts, the latest last. */
export function bookmarksOf(world: World, memberId: string): Set<string> {
  const all = saved.get(world) ?? new Map<string, Set<string>>();
  saved.set(world, all);
  const own = all.get(memberId) ?? new Set<string>();
  all.set(memberId, own);
  return own;
}
