import { peutParier, soldeDeDepart } from './soldeDeDepart';

test.each([
  [undefined, null, 5000, true],
  [undefined, { balance: 99_999 }, 999, false],
  [undefined, { balance: 100_000 }, 1000, true],
  [undefined, {}, 0, false],
  [7500, { balance: 100_000 }, 7500, true],
  [-20, null, 0, false],
  [Number.NaN, null, 0, false],
])('%j ZUV given, %j held: %j to start with', (given, member, balance, canBet) => {
  expect([soldeDeDepart(given, member), peutParier(balance)]).toEqual([balance, canBet]);
});
