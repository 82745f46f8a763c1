/*
 * Holds one world's blocks as a list of directed pairs, in the order they were made.
 */
import { perWorld } from '../base/feature.ts';

/** Who has blocked whom, and since when. */
export const blocksIn = perWorld(({ clock }) => {
  let all: { byId: string; memberId: string; at: number }[] = [];
  const has = (byId: string, memberId: string) => all.some((one) => one.byId === byId && one.memberId === memberId);
  return {
    // Blocking again changes nothing, so the time of the first block stands.
    add: (byId: string, memberId: string) =>
      void (has(byId, memberId) || all.push({ byId, memberId, at: clock.now() })),
    remove: (byId: string, memberId: string) => {
      all = all.filter((one) => one.byId !== byId || one.memberId !== memberId);
    },
    of: (byId: string) => all.filter((one) => one.byId === byId),
    // Direction doesn't matter here: a block by either one counts.
    between: (oneId: string, otherId: string) => has(oneId, otherId) || has(otherId, oneId),
  };
});
