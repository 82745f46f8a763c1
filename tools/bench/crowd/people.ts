import type { World } from '../../../sandbox/base/world.ts';
import { newMember } from '../../../sandbox/members/members.ts';
import { READY_MEMBERS } from '../../../sandbox/members/readyMembers.ts';

export const FRIEND = 'rosalie';
/** The least that a long list holds. */
export const MANY = 200;

function memberNamed(world: World, name: string) {
  const member = world.findMember(name);
  if (!member) throw new Error(`The sandbox has no member ${name}.`);
  return member;
}

export const meIn = (world: World) => memberNamed(world, READY_MEMBERS.ready.email);
export const friendOf = (world: World) => memberNamed(world, FRIEND);

/** `MANY` of these, going round them as often as it takes. */
export const manyOf = <Item>(items: readonly Item[]) =>
  Array.from({ length: MANY }, (_, rank) => items[rank % items.length] as Item);

export function addPlayers(world: World) {
  const players = Array.from({ length: MANY }, (_, rank) =>
    newMember(world.random, world.clock.now(), `joueur_${rank + 1}`, `joueur_${rank + 1}@zebrolan.example`),
  );
  world.members.push(...players);
  return players;
}
