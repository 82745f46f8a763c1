import { BANK, purse } from '../../sandbox/base/ledger.ts';
import { createRandom } from '../../sandbox/base/random.ts';
import { eventRecord } from '../../sandbox/events/eventRecords.ts';
import { isOpen } from '../../sandbox/events/eventSearch.ts';
import { createTrouble } from './trouble.ts';

interface Run {
  seed: number;
  /** How many times as fast the clock runs. */
  speed: number;
  /** Bets and cancellations together. */
  actions: number;
  isLate: () => boolean;
}

const RICH = 500_000_000;
const LATER = { restart: 75, signOut: 60, expiry: 40, return: 10 };

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

export async function stress({ seed, speed, actions, isLate }: Run) {
  const random = createRandom(seed);
  const trouble = await createTrouble(random);
  const { world } = trouble;
  process.env.EXPO_PUBLIC_API_URL = `${trouble.url}/api/v1`;
  // The app reads its address when it is first imported.
  const { createBettor } = await import('./bettor.ts');
  const { judge } = await import('./verdict.ts');
  const { setNetwork } = await import('#/platform/reachability/fake');

  const members = world.members.filter(({ blocked }) => !blocked).slice(0, 2);
  for (const { id } of members) world.ledger.move(BANK, purse(id), RICH, { type: 'BONUS' });
  const bettor = createBettor(world, speed);
  let turn = 0;
  const signIn = async () => {
    const member = members[turn % members.length];
    if (member) await bettor.signIn(member);
  };
  await signIn();

  function bet() {
    const me = bettor.memberId();
    const event = random.pick(world.events.filter((one) => isOpen(world, one)));
    const held = world.market.betsOn(event.id).find(({ memberId }) => memberId === me)?.issue;
    const issue = held && random.next() < 0.95 ? held : random.pick(event.outcomes).code;
    const amount = 100_000 * random.between(1, 12) + turn;
    // As the app has read it.
    return bettor.bet(JSON.parse(JSON.stringify(eventRecord(world, event))), issue, amount);
  }

  function act() {
    const open = bettor.openBets();
    return open.length > 5 && random.next() < 0.35 ? bettor.cancel(random.pick(open)) : bet();
  }

  while (turn < actions && !isLate()) {
    turn += 1;
    trouble.plan();
    if (random.next() < 0.3) trouble.othersPlay();
    const isOffline = random.next() < 0.02;
    if (isOffline) setNetwork({ isConnected: false });
    const work = act();
    if (turn % LATER.restart === 0) await trouble.restart();
    if (turn % LATER.expiry === 0) world.clock.advance(16 * 60_000);
    // Nobody waits for their answers before they leave.
    if (turn % LATER.signOut === 0 || !bettor.memberId()) {
      await pause(random.between(0, 500));
      await signIn();
    }
    await work;
    if (isOffline) setNetwork({ isConnected: true });
    if (turn % LATER.return === 0) await bettor.catchUp();
  }

  await trouble.calm();
  await bettor.settle();
  if (!bettor.memberId()) await signIn();
  await bettor.catchUp();
  await pause(60_000);
  const { books, faults } = judge(world, bettor);
  await trouble.stop();

  const { intentions, cancellations } = bettor;
  const told = (type: string) => intentions.filter(({ results }) => results.at(-1)?.type === type).length;
  const figures = {
    'bets wanted': intentions.length,
    'matched, in part, waiting': [told('apparie'), told('partiel'), told('enAttente')].join(', '),
    refused: told('refus'),
    'left to be verified': told('verification'),
    'left by signing out': intentions.filter(({ results }) => results.length === 0).length,
    'answers lost and found again': intentions.filter(
      ({ results }) => results[0]?.type === 'verification' && results.length > 1,
    ).length,
    'cancellations, confirmed': `${cancellations.length}, ${cancellations.filter((one) => one.isConfirmed).length}`,
    'mishaps, restarts': `${trouble.counts.mishaps}, ${trouble.counts.restarts}`,
    'movements of money, all checked': books.movements,
  };
  return { figures, faults };
}
