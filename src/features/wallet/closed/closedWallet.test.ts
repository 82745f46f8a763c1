import type { Bet } from '#/features/betting/rules/bet';
import { aMovement } from '#/features/wallet/sampleMovement';
import { barreDeLArgent, ouEstTonArgent } from './moneyInPlay';
import { derniersMouvements } from './statement';

const bet = (fields: Partial<Bet> = {}): Bet => ({
  id: 'b',
  event: { id: 'e' },
  issue: 'A',
  amount: 1000,
  status: 'PENDING',
  ...fields,
});
const challenge = { origin: 'CHALLENGE', opponentUsername: 'awa' };

test.each<[Partial<Bet>, string | undefined, object]>([
  [{}, 'attente', { attente: 1000 }],
  [{ status: 'POOLED' }, 'pool', { pool: 1000 }],
  [{ status: 'MATCHED', amountRefunded: 400 }, 'apparie', { apparie: 600 }],
  [{ amountP2PIntra: 300, amountPool: 200 }, 'partiel', { apparie: 300, pool: 200, attente: 500 }],
  [{ ...challenge, status: 'MATCHED' }, 'defi', { apparie: 1000 }],
  [{ ...challenge, amountP2PIntra: 300 }, 'partiel', { apparie: 300, attente: 700 }],
  [{ amountRefunded: 1000 }, undefined, {}],
  [{ status: 'WON' }, undefined, {}],
  [{ event: undefined }, undefined, {}],
])('a bet %j is %p, in the shares %j', (fields, state, shares) => {
  const { positions, parts } = ouEstTonArgent([bet(fields)], 0);
  expect(positions[0]?.etat.genre).toBe(state);
  expect(Object.fromEntries(parts.map(({ cle, montant }) => [cle, montant]))).toEqual(shares);
});

test('bets on one outcome are one position, named after the newest; the largest comes first', () => {
  const bets = [
    bet({ id: 'other side', issue: 'B', amount: 1500 }),
    bet({ id: 'old', createdAt: '2025-03-01T10:00:00Z' }),
    bet({ id: 'new', createdAt: '2025-03-02T10:00:00Z' }),
  ];
  const { positions, evenements } = ouEstTonArgent(bets, 0);
  expect(positions.map(({ betId, montant }) => `${betId} ${montant}`)).toEqual(['new 2000', 'other side 1500']);
  expect(evenements).toBe(1);
});

test('a position is called a challenge only where all of its bets are one with the same friend', () => {
  const stateWith = (other: Partial<Bet>) =>
    ouEstTonArgent([bet({ ...challenge, status: 'MATCHED' }), bet({ status: 'MATCHED', ...other })], 0).positions[0]
      ?.etat;
  expect(stateWith(challenge)).toEqual({ genre: 'defi', adversaire: 'awa' });
  expect(stateWith({})).toEqual({ genre: 'apparie', nombre: 2 });
  expect(stateWith({ ...challenge, opponentUsername: 'malo' })).toEqual({ genre: 'apparie', nombre: 2 });
});

test.each([
  [500, 5000, 5000, { mur: 500, autre: 1500 }],
  [500, 100, 3500, { mur: 500, autre: 0 }],
  [-500, null, 3000, { mur: 0, autre: 0 }],
])('with %p on the wall and %p from the server, %p is in play', (wall, served, total, rest) => {
  const money = ouEstTonArgent([bet(), bet({ status: 'POOLED' }), bet({ status: 'MATCHED' })], wall, served);
  expect([money.total, barreDeLArgent(money)]).toEqual([total, { apparie: 2000, attente: 1000, ...rest }]);
});

test('payouts of one event share a line when they follow each other on one day', () => {
  const payout = (id: string, eventId: string, day: number, hour: number) =>
    aMovement({
      id,
      eventId,
      type: 'WIN_PAYOUT',
      amount: 100,
      isCredit: true,
      createdAt: new Date(2025, 2, day, hour).toISOString(),
    });
  const movements = [
    payout('a', 'x', 12, 9),
    payout('b', 'x', 12, 10),
    payout('c', 'y', 12, 8),
    payout('d', 'x', 12, 7),
    payout('e', 'x', 5, 9),
    payout('f', 'x', 4, 9),
  ];
  const now = new Date(2025, 2, 12, 18).getTime();
  const lines = derniersMouvements(movements, now, 9).map(
    ({ txId, nombre, montant, quand }) => `${txId} ${nombre} ${montant} ${quand}`,
  );
  expect(lines).toEqual(['b 2 200 10:00', 'c 1 100 08:00', 'd 1 100 07:00', 'e 1 100 5 mars', 'f 1 100 4 mars']);
  expect(derniersMouvements(movements, now)).toHaveLength(3);
});
