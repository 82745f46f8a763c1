import type { ResultatDuPari } from '#/features/betting/placement/placementResult';
import type { Bet } from '#/features/betting/rules/bet';
import type { MyBetsOnEvent } from '#/features/betting/rules/myBetsOnEvent';
import { i18n } from '#/i18n/i18n';
import { attenteEnMots, recordDe } from './contexteDe';
import { issueRetenue, issuesAParier } from './issuesAParier';
import { miseDuPari } from './miseDuPari';
import { rappelDe } from './rappelDe';
import { resultatMontre } from './resultatMontre';

test.each<[name: string, given: Parameters<typeof miseDuPari>[0], stake: number, max: number, enough: boolean]>([
  ['the usual stake', { reglee: null, habituelle: 2500, solde: 1_250_050, plancher: 100_000 }, 2500, 12_500, true],
  ['no usual stake', { reglee: null, habituelle: 0, solde: 1_250_000, plancher: 100_000 }, 1000, 12_500, true],
  ['a usual stake too high', { reglee: null, habituelle: 9000, solde: 450_000, plancher: 100_000 }, 4500, 4500, true],
  ['above a balance that fell', { reglee: 9000, habituelle: 0, solde: 450_000, plancher: 100_000 }, 9000, 4500, true],
  ['below a minimum that rose', { reglee: 1000, habituelle: 0, solde: 450_000, plancher: 200_000 }, 1000, 4500, true],
  ['less than the minimum left', { reglee: 1000, habituelle: 0, solde: 99_900, plancher: 100_000 }, 1000, 999, false],
  ['an unknown balance', { reglee: null, habituelle: 0, solde: null, plancher: 100_000 }, 1000, 20_000_000, true],
])('%s', (_, given, valeurZuv, maxZuv, suffisant) => {
  expect(miseDuPari(given)).toMatchObject({ valeurZuv, maxZuv, suffisant });
});

const sides = [
  { code: 'A', label: 'Oui', percentage: 60 },
  { code: 'B', label: 'Non', percentage: 40 },
];

test('who backs one side finds the other closed, and none chosen in its place', () => {
  const issues = issuesAParier(sides, { bettedIssue: 'A' } as MyBetsOnEvent, true);
  expect(issues.map(({ fermee }) => fermee)).toEqual([false, true]);
  expect([issueRetenue(issues, 'A'), issueRetenue(issues, 'B')]).toEqual(['A', null]);
  expect(issueRetenue(issuesAParier(sides, null, false), 'A')).toBeNull();
});

test('a result takes its figures from its own bet alone, and follows it', () => {
  const waiting: ResultatDuPari = { type: 'enAttente', betId: 'b2', enAttente: 100_000 };
  const taken: Bet = {
    id: 'b2',
    issue: 'A',
    amount: 100_000,
    status: 'MATCHED',
    amountP2PIntra: 100_000,
    amountQueued: 0,
  };
  expect(recordDe(waiting, { ...taken, id: 'b1' })).toBeNull();
  expect(resultatMontre(waiting, recordDe(waiting, taken), false)).toMatchObject({ type: 'apparie', pris: 100_000 });
  const lot = { participations: [{ status: 'ACTIVE', pot: 500_000, participantCount: 5 }], potentialWin: 180_000 };
  expect(resultatMontre(waiting, { ...taken, ...lot }, true)).toMatchObject({ type: 'lot', participants: 5 });
});

test('a wait that would outlast the betting is not announced', () => {
  const horloge = { finDesParis: new Date(48 * 60_000).toISOString(), maintenant: 0 };
  const odds = { estimatedWaitA: 7200, estimatedWaitB: 600 };
  expect(['A', 'B'].map((code) => attenteEnMots(odds, code, horloge, i18n.t))).toEqual([null, '10 minutes']);
});

test('an event that has closed before its deadline is no longer about to close', () => {
  const bettingClosesAt = new Date(Date.now() + 86_400_000).toISOString();
  const deadline = (status: string) => rappelDe({ id: 'e1', title: '', status, bettingClosesAt }, i18n.t).echeanceIso;
  expect([deadline('OPEN'), deadline('POOL_PHASE')]).toEqual([bettingClosesAt, undefined]);
});
