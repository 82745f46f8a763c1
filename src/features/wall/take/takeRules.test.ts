import { unKlash } from '#/features/wall/sampleKlash';
import {
  bornesDeReleve,
  estUnRefus,
  lireReponseDeReleve,
  messageDeReleve,
  plafonnerReleve,
  rapidesDeReleve,
  validerAcceptation,
} from './takeRules';

const PLAGE = { min: 200_000, max: 500_000 };

test.each([
  [100_000, 250_000, null, null, [1000, 2500, 'reste', null]],
  [100_000, 250_000, 150_000, null, [1000, 1500, 'solde', null]],
  [100_000, 250_000, 250_000, null, [1000, 2500, 'reste', null]],
  [100_000, 50_000, 120_000, null, [1000, 500, 'reste', 'reste']],
  [100_000, 50_000, 90_000, null, [1000, 500, 'reste', 'solde']],
  [100_050, 100_099, null, null, [1001, 1000, 'reste', 'reste']],
  [100_000, 1_000_000, null, PLAGE, [2000, 5000, 'plage', null]],
  [100_000, 1_000_000, 150_000, PLAGE, [2000, 1500, 'solde', 'solde']],
])(
  'bounds for a minimum of %d, a rest of %d, a balance of %p and %j',
  (minCentimes, resteCentimes, soldeCentimes, plage, attendu) => {
    const { minZuv, maxZuv, plafond, blocage } = bornesDeReleve({ minCentimes, resteCentimes, soldeCentimes, plage });
    expect([minZuv, maxZuv, plafond, blocage]).toEqual(attendu);
  },
);

test.each([
  ['  ', {}, 'vide'],
  ['abc', {}, 'nonNumerique'],
  ['0', {}, 'nul'],
  ['999', {}, 'sousMinimum'],
  ['5001', {}, 'auDessusDuReliquat'],
  ['1500', { rangeMin: 200_000, rangeMax: 300_000 }, 'horsIntervalle'],
  ['1500', { rangeMin: 200_000, rangeMax: 300_000, remaining: 300_000 }, null],
  ['4001', {}, 'soldeInsuffisant'],
  ['4000', {}, null],
])('%p on %j: %p', (texte, klash, motif) => {
  expect(validerAcceptation(unKlash(klash), texte, Number(texte) * 100, 400_000)).toEqual({
    ok: motif === null,
    motif,
  });
});

test.each([
  [100_000, 1_000_000, null, null, '1000 2000 tout:10000'],
  [100_000, 200_000, null, null, '1000 tout:2000'],
  [100_000, 1_000_000, 150_000, null, '1000'],
  [100_000, 1_000_000, null, { min: 300_000, max: 600_000 }, '3000 6000'],
  [0, 300_000, null, null, 'tout:3000'],
])('quick amounts for %d, %d, %p, %j', (min, reste, solde, plage, attendu) => {
  expect(
    rapidesDeReleve(min, reste, solde, plage)
      .map(({ zuv, tout }) => (tout ? `tout:${zuv}` : zuv))
      .join(' '),
  ).toBe(attendu);
});

test.each([
  ['5000', 300_000, '3000', 'reste'],
  ['5000', 200_000, '2000', 'solde'],
  ['5000', -100, '0', 'solde'],
  ['3000', null, '3000', null],
  ['abc', null, 'abc', null],
])('%p is capped under a balance of %p', (texte, solde, valeur, plafond) => {
  expect(plafonnerReleve(texte, 300_000, solde)).toEqual({ valeur, plafond });
});

test.each([
  [{ miseCentimes: 50_000 }, { type: 'sousMinimum', minCentimes: 100_000 }, true],
  [{ miseCentimes: 150_000, plage: PLAGE }, { type: 'horsPlage', minCentimes: 200_000, maxCentimes: 500_000 }, true],
  [{ soldeCentimes: 150_000, plage: PLAGE }, { type: 'soldeInsuffisant', minCentimes: 200_000 }, true],
  [{ plafond: 'reste' }, { type: 'reste', resteCentimes: 400_000 }, false],
  [{ plafond: 'solde', soldeCentimes: 300_000 }, { type: 'solde', soldeCentimes: 300_000 }, false],
  [{ plage: PLAGE }, { type: 'intervalle', minCentimes: 200_000, maxCentimes: 400_000 }, false],
] as const)('the message for %j', (saisie, attendu, refus) => {
  const base = {
    minCentimes: 100_000,
    resteCentimes: 400_000,
    soldeCentimes: null,
    plage: null,
    miseCentimes: 0,
    plafond: null,
  };
  const message = messageDeReleve({ ...base, ...saisie });
  expect([message, estUnRefus(message)]).toEqual([attendu, refus]);
});

test('an answer is read from either of its two places, and only where it is sound', () => {
  const reponse = {
    acceptorBetId: '',
    betId: 'b',
    remaining: '5',
    status: 'PENDING',
    wallBet: { remaining: 0, status: 'COMPLETED' },
  };
  expect(lireReponseDeReleve(reponse)).toEqual({ betId: 'b', remaining: 0, status: 'COMPLETED' });
  expect(lireReponseDeReleve(undefined)).toEqual({ betId: null, remaining: null, status: null });
});
