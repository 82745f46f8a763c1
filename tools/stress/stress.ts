import { BANK, purse } from '../../sandbox/base/ledger.ts';
import { createRandom } from '../../sandbox/base/random.ts';
import { pause } from './appInNode.ts';
import type { Wish } from './sheets.ts';
import { createTrouble, LONGEST_DELAY_S } from './trouble.ts';

export interface Run {
  seed: number;
  /** How many times as fast the clock runs. */
  speed: number;
  /** Of all kinds together. */
  actions: number;
  isLate: () => boolean;
}

const RICH = 500_000_000;
const LATER = { restart: 75, signOut: 60, expiry: 40, return: 10 };
/** A sign-in empties the cache: the one that is judged has been through this many actions at least. */
const LAST_STRETCH = 30;

export async function stress({ seed, actions, isLate }: Run) {
  const random = createRandom(seed);
  const trouble = await createTrouble(random);
  const { world } = trouble;
  process.env.EXPO_PUBLIC_API_URL = `${trouble.url}/api/v1`;
  // The app reads its address when it is first imported.
  const { KINDS } = await import('./kinds/index.ts');
  const { createMember } = await import('./member.ts');
  const { playSheet } = await import('./sheets.ts');
  const { figuresOf, judge } = await import('./verdict.ts');
  const { setNetwork } = await import('#/platform/reachability/fake');

  const only = process.env.STRESS_KINDS?.split(',');
  const unknown = only?.find((name: string) => !Object.hasOwn(KINDS, name));
  if (unknown !== undefined) {
    const refusal = `STRESS_KINDS names "${unknown}": choose among ${Object.keys(KINDS).join(',')}.`;
    return { figures: {}, faults: [], refusal };
  }
  const kinds = Object.entries(KINDS).filter(([name]) => !only || only.includes(name));
  const deck = kinds.flatMap((entry) => Array.from({ length: entry[1].weight }, () => entry));
  const members = world.members.filter(({ blocked }) => !blocked).slice(0, 2);
  for (const { id } of members) world.ledger.move(BANK, purse(id), RICH, { type: 'BONUS' });
  const member = createMember(world);
  const wishes: Wish[] = [];
  let turn = 0;
  let signedInAt = 0;
  const signIn = async () => {
    signedInAt = turn;
    const next = members.find(({ id }) => id !== member.id());
    if (next) await member.signIn(next);
  };

  function act(me: string, reading?: Promise<unknown>) {
    const scene = { world, random, me, turn };
    const [name, kind] = random.pick(deck);
    const asked = kind.draw(scene);
    if (!asked) return;
    trouble.plan(kind.route);
    const wish = { name, kind, memberId: me, asked, outcomes: [] };
    wishes.push(wish);
    return playSheet(wish, scene, reading);
  }

  const isDone = () => wishes.length >= actions;
  while ((!isDone() || turn - signedInAt < LAST_STRETCH) && !isLate()) {
    turn += 1;
    if (!member.id()) await signIn();
    if (random.next() < 0.3) trouble.othersPlay();
    const isOffline = random.next() < 0.02;
    if (isOffline) setNetwork({ isConnected: false });
    const me = member.id();
    // Nobody waits for their answers before they leave, and every other time the press comes after the next sign-in.
    const change = turn % LATER.signOut === 0 && !isDone() ? pause(random.between(0, 900)).then(signIn) : undefined;
    const work = me && act(me, turn % (2 * LATER.signOut) === 0 ? undefined : change);
    if (turn % LATER.restart === 0) await trouble.restart();
    if (turn % LATER.expiry === 0) world.clock.advance(16 * 60_000);
    await Promise.all([change, work]);
    if (isOffline) setNetwork({ isConnected: true });
    if (turn % LATER.return === 0) await member.catchUp();
  }

  await trouble.calm();
  // The server may have ended the session in the last turn.
  if (!member.id()) await signIn();
  // What the server does after the app has given up on it, nothing pushes here.
  await pause(1000 * LONGEST_DELAY_S);
  await member.catchUp();
  await pause(60_000);
  const { books, faults } = judge(world, wishes, member.id());
  await trouble.stop();

  const figures = {
    intentions: wishes.length,
    ...Object.fromEntries(kinds.map(([name]) => [name, figuresOf(wishes.filter((wish) => wish.name === name))])),
    'mishaps, restarts': `${trouble.counts.mishaps}, ${trouble.counts.restarts}`,
    'signed out by the server': member.counts.endedByServer,
    'movements of money, all checked': books.movements,
  };
  return { figures, faults };
}
