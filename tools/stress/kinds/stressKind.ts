import type { MoneyKind } from '#/core/money/moneyIntention';
import type { createRandom } from '../../../sandbox/base/random.ts';
import type { World } from '../../../sandbox/base/world.ts';

export interface Scene {
  world: World;
  random: ReturnType<typeof createRandom>;
  /** Id of the signed-in member. */
  me: string;
  /** Another number at each action: added to an amount, it tells the server's records apart. */
  turn: number;
}

/** One way of moving ZUV, as the run plays and judges it. */
export interface StressKind<Asked extends object, Answer> {
  /** The app's own: what its sheet passes to the money intention. */
  money: MoneyKind<Asked, Answer>;
  /** How often it is played, against the other kinds. */
  weight: number;
  /** What the line of its request contains, such as "POST /bets/cascade": mishaps aim at it. */
  route: string;
  /** Its sheet invites a second press after a lost answer, which must repeat the first. */
  pressesAgain?: boolean;
  /** So must a press in a sheet that was closed in between and opened anew. */
  repeatsAnew?: boolean;
  /** What the member asks for now, never the same thing twice; null when there is nothing to ask for. */
  draw: (scene: Scene) => Asked | null;
  /** The id of the member for whom the server has done it, once for each time that it has. */
  doneFor: (world: World, asked: Asked) => string[];
  /** What else is wrong with one that the app called done. */
  faultsOf?: (world: World, asked: Asked, answer: Answer) => Iterable<string>;
}

/** Checks a kind against its own types, and hands it to the table without them. */
export const stressKind = <Asked extends object, Answer>(kind: StressKind<Asked, Answer>) =>
  kind as unknown as StressKind<object, unknown>;

/** A record of the sandbox as the app has read it. */
export const asServed = <T>(record: unknown): T => JSON.parse(JSON.stringify(record));
