import type { Routes } from '#/core/navigation/navigationRef';
import type { World } from '../../sandbox/base/world.ts';

/** Where the parameters of a visit come from. */
export interface Lookup {
  world: World;
  /** The member who is signed in. */
  me: World['members'][number];
  /** Reads the API as that member: `get<{ id: string }[]>('/friends')`. */
  get: <Answer>(path: string) => Promise<Answer>;
  /** The first that fits; throws when the sandbox has none. */
  one: <Item>(items: readonly Item[], fits?: (item: Item) => boolean) => Item;
}

export interface Visit<Params = object | undefined> {
  /** Tells several visits of one route apart. */
  name?: string;
  params?: (sandbox: Lookup) => Params | Promise<Params>;
  /** Test ids to tap in turn, for the sheets and steps that no route opens. Of several with one id, the first. */
  taps?: string[];
  /** The test id of a picture made of texts, which may be fainter than a text to read. */
  picture?: string;
  /** The route that shows in the end, where it is another one. */
  leadsTo?: string;
}

type VisitWith<Params> = undefined extends Params ? Visit<Params> : Visit<Params> & { params: unknown };

export type Visits<Route extends keyof Routes> = { [R in Route]: VisitWith<Routes[R]> | VisitWith<Routes[R]>[] };
