import { publierTauxServis, reinitialiserTauxServis } from '#/core/format/currency';
import { corpsConfirmation, fraisRetrait, mentionLimites } from './limits';
import { TOKEN_PACKS, tauxBonusPack } from './settings';

afterEach(reinitialiserTauxServis);

test('the fee is 2 % to the nearest ZUV, halves upward', () => {
  expect([5000, 5024, 5025, 5000.5, 200_000].map(fraisRetrait)).toEqual([100, 100, 101, 100, 4000]);
});

test('a pack says its bonus in whole percent', () => {
  expect([...TOKEN_PACKS, { amount: 0, bonus: 5 }].map(tauxBonusPack)).toEqual([0, 5, 10, 15, 20, 0]);
});

test('a withdrawal has limits of its own', () => {
  expect([mentionLimites('retrait'), mentionLimites('achat')]).toEqual([
    { cle: 'wallet.limitRangeWithdraw', valeurs: { min: '5\u202F000', max: '200\u202F000' } },
    { cle: 'wallet.limitRange', valeurs: { min: '1\u202F000', max: '500\u202F000' } },
  ]);
});

test('the whole amount withdrawn is converted, at the served rate; its fee stays in ZUV', () => {
  publierTauxServis([{ code: 'XOF', exchangeRate: 0.05, symbol: 'F' }]);
  expect(corpsConfirmation('retrait', 10_000, null, 'XOF')).toEqual({
    cle: 'wallet.confirmWithdrawBody',
    valeurs: { amount: '10\u202F000', fees: '200', received: '500', devise: 'F', destination: '' },
  });
});
