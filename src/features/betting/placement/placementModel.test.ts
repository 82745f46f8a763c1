import { FINE } from '#/core/format/amounts';
import type { Bet } from '#/features/betting/rules/bet';
import { formatTaux, gainReel, referenceDuPari } from './betFigures';
import { chargeCascade } from './cascadeRequest';
import {
  detailDuLot,
  type ResultatDuPari,
  resultatDuPlacement,
  resultatEnLot,
  resultatSuivi,
  resumeDuResultat,
} from './placementResult';
import { plancherDuRefus } from './refusalReasons';
import { etatDeMise, plafonnerAuSolde } from './stakeField';
import { attenteEstimeeSecondes, dureeDAttente, potCommunProbable } from './waiting';

const bet = (fields: Partial<Bet>): Bet => ({ id: 'b1', issue: 'A', amount: 1000, status: 'PENDING', ...fields });

test.each([
  [
    { totalMatched: 60, totalPool: 40, totalQueued: 0 },
    { type: 'apparie', pris: 100 },
  ],
  [
    { totalMatched: 60, totalQueued: 40 },
    { type: 'partiel', pris: 60, enAttente: 40 },
  ],
  [{}, { type: 'enAttente', enAttente: 0 }],
])('the answer %j', (totals, result) => {
  expect(resultatDuPlacement({ betId: 'b1', ...totals })).toMatchObject(result);
});

test('opponents are named once each, in the order met', () => {
  const named = (...names: string[]) => names.map((opponentUsername) => ({ opponentUsername }));
  const breakdown = { p2pIntraTier: named('awa', ''), p2pCascade: named(' awa ', 'malo') };
  expect(resultatDuPlacement({ betId: 'b1', totalMatched: 1, breakdown })).toMatchObject({
    adversaires: ['awa', 'malo'],
  });
});

const waiting: ResultatDuPari = { type: 'enAttente', betId: 'b1', enAttente: 1000 };
const partly: ResultatDuPari = { type: 'partiel', betId: 'b1', adversaires: ['awa'], pris: 500, enAttente: 500 };

test.each<[string, ResultatDuPari, Partial<Bet>, object | null]>([
  ['without a queue', waiting, { amountPool: 500 }, null],
  ['of another bet', waiting, { id: 'b2', amountPool: 500, amountQueued: 0 }, null],
  ['with nothing new', partly, { amountPool: 500, amountQueued: 500 }, null],
  ['taken in part', waiting, { amountPool: 400, amountQueued: 600 }, { type: 'partiel', pris: 400, enAttente: 600 }],
  [
    'taken whole',
    partly,
    { amountP2PIntra: 1000, amountQueued: 0, opponents: [{ username: ' awa' }, { username: 'malo' }] },
    { type: 'apparie', pris: 1000, adversaires: ['awa', 'malo'] },
  ],
])('a waiting result follows its bet: %s', (_case, result, fields, next) => {
  const found = resultatSuivi(result, bet(fields));
  if (next) expect(found).toMatchObject(next);
  else expect(found).toBeNull();
});

test('a lot is made of what is active', () => {
  const participations = [
    { status: 'ACTIVE', pot: 700, participantCount: 5 },
    { status: 'SETTLED', pot: 100, participantCount: 2 },
  ];
  const inLot = bet({ participations, potentialWin: 1900, potentialCommission: 100 });
  expect(resultatEnLot(inLot)).toMatchObject({ type: 'lot', mise: 1000, potentialWin: 1900, participants: 5 });
  expect(detailDuLot(inLot)).toEqual({ pot: 700, commission: 100 });
  expect([resultatEnLot(bet({})), detailDuLot(null)]).toEqual([null, { pot: null, commission: null }]);
  expect(resumeDuResultat({ type: 'refus', raison: 'indetermine' }, false)).toEqual({ cle: null, ton: 'error' });
});

test.each([
  ['La mise minimum du palier (300000) ', undefined, 300_000],
  [`Le minimum est de 2${FINE}000 ZUV.`, undefined, 200_000],
  ['minimum (1) de (300000)', undefined, 1],
  ['minimum (300000)', 500_000, 500_000],
  ['Non', Number.NaN, null],
])('« %s » names the floor', (message, served, floor) => {
  expect(plancherDuRefus(message, served)).toBe(floor);
});

test('the real gain of a bet that one opponent took whole', () => {
  const matched = bet({ status: 'MATCHED', matches: [{ amount: 5000 }], potentialWin: 9500, potentialCommission: 500 });
  expect(gainReel(matched, 5000)).toEqual({ gainNet: 4500, commission: 500, tauxPct: 5 });
  expect(gainReel({ ...matched, potentialCommission: undefined }, 5000)).toMatchObject({ tauxPct: null });
  expect(gainReel(matched, 4000)).toBeNull();
  expect(gainReel({ ...matched, matches: [{ amount: 5000 }, { amount: 1 }] }, 5000)).toBeNull();
  expect(referenceDuPari('1a2b-3c4d-5e6f')).toBe('3C4D5E6F');
  expect([formatTaux(5.46, 'fr'), formatTaux(5, 'fr'), formatTaux(5.5, 'en')]).toEqual([
    `5,5${FINE}%`,
    `5${FINE}%`,
    '5.5%',
  ]);
});

test('the pool terms go along only where they count', () => {
  const choice = { eventId: 'e1', issue: 'A', amount: 1, minPoolOdds: 125 };
  expect(chargeCascade({ ...choice, pool: 'min_odds', groupId: 'g1' })).toEqual({
    ...{ eventId: 'e1', issue: 'A', amount: 1, cascadeMode: 'AUTO' },
    ...{ acceptPool: 'IF_NEEDED', minPoolOdds: 130, groupId: 'g1' },
  });
  expect(chargeCascade({ ...choice, pool: 'never' })).not.toHaveProperty('minPoolOdds');
  expect(chargeCascade(choice)).not.toHaveProperty('acceptPool');
});

const soon = { estBinaire: true, issue: 'A', enLigue: false, pool: 'auto', maintenantMs: 0 } as const;
const red = { status: 'RED', majorityIssue: 'A' } as const;

test.each([
  ['ten minutes before the end', { bettingClosesAt: new Date(600_000).toISOString() }, true],
  ['never', { bettingClosesAt: new Date(600_000).toISOString(), pool: 'never' as const }, false],
  ['on the crowded side', { bettingClosesAt: null, etat: red }, true],
  ['on the other side', { bettingClosesAt: null, etat: red, issue: 'B' }, false],
  ['without a regulator', { bettingClosesAt: null, etat: { ...red, regulatorActive: false } }, false],
])('the bet will likely join the common pot: %s', (_case, fields, expected) => {
  expect(potCommunProbable({ ...soon, ...fields })).toBe(expected);
});

test('waits and stakes in words', () => {
  expect([0.2, 59, 90, 5400].map((seconds) => Object.values(dureeDAttente(seconds)).join(' '))).toEqual([
    'secondes 1',
    'secondes 59',
    'minutes 2',
    'heures 2',
  ]);
  const odds = { byOutcome: [{ code: 'O1', estimatedWait: 30 }], estimatedWaitA: 12, estimatedWaitB: 0 };
  expect(['O1', 'A', 'B', 'O2'].map((code) => attenteEstimeeSecondes(odds, code))).toEqual([30, 12, null, null]);
  const field = { plancher: 100, plafonnee: false };
  expect([0, 99, 100].map((miseCentimes) => etatDeMise({ ...field, miseCentimes }))).toEqual([
    'vide',
    'sousMinimum',
    'ok',
  ]);
  expect([plafonnerAuSolde('900', 500), plafonnerAuSolde('', 500)]).toEqual([
    { valeur: '500', plafonnee: true },
    { valeur: '', plafonnee: false },
  ]);
});
