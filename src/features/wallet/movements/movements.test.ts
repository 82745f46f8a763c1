import type { Transaction } from '#/features/wallet/records';
import { aMovement } from '#/features/wallet/sampleMovement';
import { comptesParFamille } from './families';
import { elementsDeLaListe, movementsOfPages } from './listItems';
import { entreesSortiesDuMois, libelleDuMois, moisUtc, nomDuMois } from './months';
import {
  cibleDuMouvement,
  detailDuGain,
  estArgentGagne,
  montantAffiche,
  precisionDuMouvement,
  referenceDuMouvement,
  soldeAvant,
  tauxDeCommission,
  titreDuMouvement,
} from './movement';
import { formatRelativeTime } from './transactionTypes';

type Fields = Partial<Transaction>;
const NOW = new Date(2025, 2, 12, 18).getTime();

test.each<[Fields, number, number | null, boolean]>([
  [{ amount: 500, isCredit: false }, -500, 1500, false],
  [{ type: 'BONUS', amount: -500, isCredit: true }, 500, 500, true],
  [{ type: 'BONUS', amount: 500, isCredit: false }, -500, 1500, false],
  [{ type: 'WIN_PAYOUT', amount: 500, isCredit: undefined }, 500, 500, true],
  [{ type: 'COMMISSION', amount: -500, isCredit: false }, 500, null, false],
  [{ amount: Number.NaN }, 0, null, false],
])('%j shows %p, started from %p, is won: %p', (fields, shown, before, isWon) => {
  const tx = aMovement({ balanceAfter: 1000, ...fields });
  expect([montantAffiche(tx), soldeAvant(tx), estArgentGagne(tx)]).toEqual([shown, before, isWon]);
});

test.each<[Fields, string, string]>([
  [{ eventTitle: 'Finale', description: 'Mise de 500' }, 'Finale', 'Finale'],
  [{ description: '500 sur "Oui" dans "Finale"' }, 'Oui', 'Oui'],
  [{ description: ' Bonus de 500 ' }, 'Bonus de 500', ''],
])('%j reads %p, and %p while amounts are hidden', (fields, shown, hidden) => {
  expect([false, true].map((masque) => precisionDuMouvement(aMovement(fields), masque))).toEqual([shown, hidden]);
});

test.each<[Fields, string, object | null]>([
  [{ referenceType: 'cascade-bet' }, 'Pari confirmé', { ecran: 'BetDetail', betId: 'r' }],
  [{ type: 'WALL_LOCKED', referenceType: 'wall_bet' }, 'Klash posé', { ecran: 'WallBetDetail', wallBetId: 'r' }],
  [{ type: 'BET_REFUNDED', referenceType: 'forced_close_residual' }, 'Reste de mise rendu', null],
  [{ type: 'constructor', referenceType: 'bet', referenceId: null }, 'Mouvement', null],
])('%j is titled %p and leads to %j', (fields, title, target) => {
  const tx = aMovement({ referenceId: 'r', ...fields });
  expect([titreDuMouvement(tx), cibleDuMouvement(tx)]).toEqual([title, target]);
});

test('a win is broken down only when its parts add up to the hundredth', () => {
  const breakdown = { stakeReturned: 10_000, netGain: 9500, commission: 500 };
  const paid = (amount: number) => detailDuGain(aMovement({ type: 'WIN_PAYOUT', amount, breakdown }));
  expect([paid(-19_500), paid(19_501)]).toEqual([breakdown, null]);
  expect([tauxDeCommission(breakdown), tauxDeCommission({ ...breakdown, commission: 0 })]).toEqual([2.5, null]);
});

test('a blank reference gives way to the id', () => {
  const references = [' ZB-1 ', '  '].map((reference) => referenceDuMouvement(aMovement({ reference })));
  expect(references).toEqual(['ZB-1', '9F1C2E7A']);
});

test.each([
  [59 / 3600, "À l'instant"],
  [59 / 60, 'Il y a 59 min'],
  [1, 'Il y a 1 h'],
  [47, 'Hier'],
  [48, 'Il y a 2 j'],
  [168, '5 mars'],
])('%p hours ago reads %p', (hours, text) => {
  expect(formatRelativeTime(new Date(NOW - hours * 3_600_000).toISOString(), NOW)).toBe(text);
});

describe('the list', () => {
  const on = (year: number, month: number, day: number, fields: Fields = {}) =>
    aMovement({ createdAt: new Date(year, month, day, 9, 30).toISOString(), amount: 100, ...fields });
  const read = (movements: Transaction[], isComplete: boolean, now = NOW) =>
    elementsDeLaListe(movements, now, isComplete).map((item) =>
      item.genre === 'groupe' ? [item.titre, item.sousTotal] : item.quand,
    );

  test('has days for this month and months before; what only informs is in no sum', () => {
    const today = [
      on(2025, 2, 12),
      on(2025, 2, 12, { amount: 350, isCredit: true }),
      on(2025, 2, 12, { type: 'COMMISSION' }),
    ];
    const older = [on(2024, 11, 3), on(2025, 2, 1), on(2025, 1, 12), aMovement({ createdAt: 'never' })];
    expect(read([...older, ...today], true)).toEqual([
      ...[["Aujourd'hui", 250], '09:30', '09:30', '09:30'],
      ...[['1er mars', -100], '09:30'],
      ...[['Février', null], '12 févr.'],
      ...[['Décembre 2024', null], '3 déc.'],
    ]);
  });

  test('gives no subtotal for a day that the next page may continue', () => {
    expect(read([on(2025, 2, 12), on(2025, 2, 11)], false)).toEqual([
      ["Aujourd'hui", -100],
      '09:30',
      ['Hier', null],
      '09:30',
    ]);
  });

  test('puts yesterday in its own month on the first', () => {
    expect(read([on(2025, 1, 28)], true, new Date(2025, 2, 1, 8).getTime())).toEqual([['Février', null], '28 févr.']);
  });

  test('counts once a row that two pages hold', () => {
    const page = (...ids: string[]) => ({ data: ids.map((id) => aMovement({ id })) });
    expect(movementsOfPages([page('a', 'b'), page('b', 'c')]).map(({ id }) => id)).toEqual(['a', 'b', 'c']);
  });
});

test('counts come for all five families or for none', () => {
  const counts = { BETS: 3, GAINS: 0, CASH: 0, BONUS: 1, SHOP: 0 };
  expect(comptesParFamille({ countsByFamily: { ...counts, OTHER: 9 } })).toEqual(counts);
  expect(comptesParFamille({ countsByFamily: { ...counts, SHOP: '0' } })).toBeNull();
});

test('a month is that of UTC; a negative figure changes side, and what was deducted is on neither', () => {
  expect(moisUtc('2025-04-01T00:30:00+02:00')).toBe('2025-03');
  expect([nomDuMois('2025-03'), libelleDuMois('2025-03', 'en-GB'), nomDuMois('2025-3')]).toEqual([
    'Mars',
    'March 2025',
    '2025-3',
  ]);
  const stats = {
    month: '2025-03',
    won: 900,
    refunded: -50,
    betPlaced: 400,
    wallLocked: -7,
    commission: 30,
    bonus: Number.NaN,
  };
  expect(entreesSortiesDuMois(stats)).toEqual({ entrees: 907, sorties: 450 });
});
