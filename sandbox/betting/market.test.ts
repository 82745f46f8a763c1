import { createClock, DAY, HOUR } from '../base/clock.ts';
import { BANK, createLedger, HOUSE, purse } from '../base/ledger.ts';
import { createRandom } from '../base/random.ts';
import type { SandboxEvent } from '../base/types.ts';
import { createWorld } from '../base/world.ts';
import { createLife } from '../life.ts';
import { newMember } from '../members/members.ts';
import { createMarket } from './market.ts';

const RICH = 100_000_00;

function newMarket(codes = ['A', 'B']) {
  const clock = createClock(() => 0);
  const random = createRandom(1);
  const ledger = createLedger(clock, random.id);
  const market = createMarket(clock, random, ledger);
  const event = {
    id: 'final',
    title: 'La finale',
    outcomes: codes.map((code) => ({ id: code, code, label: code })),
    opensAt: 0,
    bettingClosesAt: HOUR,
    status: 'OPEN',
  } as SandboxEvent;
  const names: Record<string, ReturnType<typeof newMember>> = {};
  /** « awa A 2000 »: a stake in ZUV, with what follows. */
  const bet = (line: string, terms = {}) => {
    const [name = '', issue = '', zuv] = line.split(' ');
    const member = names[name] ?? newMember(random, 0, name, `${name}@zebrolan.example`);
    names[name] = member;
    if (!ledger.balance(purse(member.id))) ledger.move(BANK, purse(member.id), RICH, { type: 'BONUS' });
    return market.place(member, event, { issue, amount: Number(zuv) * 100, ...terms });
  };
  /** What each member has won or lost so far, in ZUV. */
  const results = () =>
    Object.fromEntries(
      Object.entries(names).map(([name, { id }]) => [name, (ledger.balance(purse(id)) - RICH) / 100] as const),
    );
  return { market, ledger, event, bet, results };
}

describe('a settled event', () => {
  test.each([
    {
      what: 'pays the winner the other stake, less 5 % of the pot',
      bets: ['awa A 2000', 'malo B 2000'],
      results: { awa: 1800, malo: -2000 },
    },
    {
      what: 'gives back the part that nobody took',
      bets: ['awa A 3000', 'malo B 1000'],
      results: { awa: 900, malo: -1000 },
    },
    {
      what: 'gives everything back when nobody stood on the other side',
      bets: ['awa A 2000', 'malo A 5000'],
      results: { awa: 0, malo: 0 },
    },
    {
      what: 'shares a lot between those who were right, in proportion to their stakes',
      codes: ['A', 'B', 'C'],
      bets: ['awa A 1000', 'malo B 2000', 'jade C 3000', 'ines A 3000', 'theo B 1000'],
      results: { awa: 1375, malo: -2000, jade: -3000, ines: 4125, theo: -1000 },
    },
  ])('$what', ({ bets, codes, results }) => {
    const { market, ledger, event, bet, results: found } = newMarket(codes);
    for (const line of bets) bet(line, { cascade: true });
    market.audit();
    market.endPoolPhase(event);
    market.settle(event, 'A');
    expect(found()).toEqual(results);
    const left = Object.values(results).reduce((sum, zuv) => sum - zuv, 0);
    expect(ledger.balance(HOUSE)).toBe(left * 100);
    market.audit();
  });

  test('that is called off returns every stake', () => {
    const { market, event, bet, results } = newMarket();
    for (const line of ['awa A 2000', 'malo B 1500', 'jade B 4000']) bet(line);
    market.settle(event, null);
    expect(results()).toEqual({ awa: 0, malo: 0, jade: 0 });
    expect(market.audit().commission).toBe(0);
  });
});

test('what still waits at the end joins the common pot, unless its owner refuses or wants better odds', () => {
  const { market, event, bet } = newMarket();
  const apart = { cascade: false };
  const small = bet('awa A 2000', apart);
  const large = bet('malo B 5000', apart);
  const never = bet('jade B 6000', { ...apart, acceptPool: 'NEVER' });
  const choosy = bet('ines A 1000', { ...apart, acceptPool: 'IF_NEEDED', minPoolOdds: 500 });
  market.endPoolPhase(event);
  expect([small, large, never, choosy].map(({ status }) => status)).toEqual([
    'POOLED',
    'POOLED',
    'REFUNDED',
    'REFUNDED',
  ]);
  market.audit();
});

test.each([
  ['awa B 2000', "Tu as déjà un pari actif sur l'issue opposée."],
  ['malo A 500', 'La mise minimum est de 1 000 ZUV.'],
  ['malo A 200000', 'Solde insuffisant.'],
  ['malo C 2000', "Cette issue n'existe pas sur cet événement."],
])('« %s » is refused and takes nothing', (line, reason) => {
  const { market, bet, results } = newMarket();
  bet('awa A 2000');
  expect(() => bet(line)).toThrow(reason);
  expect(results().malo ?? 0).toBe(0);
  expect(market.audit().movements).toBe(results().malo === undefined ? 2 : 3);
});

test('after months of play every ZUV is in a purse or with the house', () => {
  const world = createWorld();
  const life = createLife(world);
  const before = world.market.audit();
  for (let day = 0; day < 60; day += 1) {
    for (let bets = 0; bets < 10; bets += 1) life.step();
    world.clock.advance(DAY);
  }
  for (let turn = 0; turn < 3; turn += 1) life.step();
  expect(world.events.every(({ status }) => status === 'RESOLVED' || status === 'CANCELLED')).toBe(true);
  const { issued, commission } = world.market.audit();
  const purses = world.members.reduce((sum, { id }) => sum + world.ledger.balance(purse(id)), 0);
  expect(purses + commission).toBe(issued);
  expect(issued).toBe(before.issued);
});

test('the crowd never stakes the money of a member whom a person can sign in as', () => {
  const world = createWorld();
  const betsOfPersons = () => world.members.flatMap(({ id, password }) => (password ? world.market.betsOf(id) : []));
  const before = betsOfPersons().length;
  const life = createLife(world);
  for (let moments = 0; moments < 200; moments += 1) life.step();
  expect(betsOfPersons()).toHaveLength(before);
});
