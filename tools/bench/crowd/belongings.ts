import { HOUR } from '../../../sandbox/base/clock.ts';
import type { World } from '../../../sandbox/base/world.ts';
import { file, inboxOf, newNotice } from '../../../sandbox/notifications/inbox.ts';
import { progressOf } from '../../../sandbox/progression/progress.ts';
import { packsOf, packsWhere } from '../../../sandbox/stickers/packs.ts';
import { manyOf, meIn } from './people.ts';

/** Like those that the member has. */
export function addNotifications(world: World) {
  const { id } = meIn(world);
  const now = world.clock.now();
  const notices = manyOf(inboxOf(world, id)).map((like, rank) => newNotice(world, like, now - rank * HOUR, rank > 9));
  file(world, id, ...notices);
}

export function addGains(world: World) {
  const { gains } = progressOf(world, meIn(world).id);
  const oldest = gains[0]?.at ?? world.clock.now();
  for (const [rank, like] of manyOf(gains).entries()) {
    gains.unshift({ ...like, id: world.random.id(), at: oldest - (rank + 1) * HOUR });
  }
}

export function addPacks(world: World) {
  for (const [rank, like] of manyOf(packsWhere(world, ({ status }) => status === 'PUBLISHED')).entries()) {
    const id = world.random.id();
    packsOf(world).all.set(id, { ...like, id, name: `${like.name} ${rank + 1}` });
  }
}
