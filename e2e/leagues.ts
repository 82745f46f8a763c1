import type { World } from '../sandbox/base/world.ts';
import { leaguesIn } from '../sandbox/leagues/leagues.ts';

export function found<Item>(item: Item | undefined) {
  if (!item) throw new Error('The sandbox has no such thing.');
  return item;
}

export const idOf = (world: World, name: string) => found(world.findMember(name)).id;

export const leagueNamed = (world: World, name: string) =>
  found([...leaguesIn(world).all].find(({ settings }) => settings.name === name));
