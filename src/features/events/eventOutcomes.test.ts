import type { Event } from './event';
import { getEventBetCount, getEventVolume } from './eventFigures';
import {
  aPlusDeDeuxIssues,
  getEventIssues,
  getEventOutcomes,
  libelleIssueGagnante,
  libellesCourtsBinaires,
  nommerIssue,
} from './eventOutcomes';

const event = (facts: Partial<Event> = {}): Event => ({ id: 'e1', title: 'Finale', ...facts });
const served = (...codes: string[]) => codes.map((code) => ({ id: code, code, label: `Équipe ${code}` }));
const shares = (facts: Partial<Event>) => getEventOutcomes(event(facts))?.map(({ percentage }) => percentage);
const bets = (...counts: [string, number][]) => ({
  byOutcome: counts.map(([code, totalBets]) => ({ code, totalBets, totalAmount: 100 })),
});

test.each<[string, Partial<Event>, (number | null)[] | undefined]>([
  [
    'bets, whatever their stakes',
    { stats: { issueACount: 3, issueBCount: 1, issueAAmount: 1, issueBAmount: 9 } },
    [75, 25],
  ],
  ['two outcomes always add up', { stats: { issueACount: '1', issueBCount: 2 } }, [33, 67]],
  ['older figures', { stats: { totalBetsA: 1, totalBetsB: 1 } }, [50, 50]],
  ['stakes alone', { stats: { issueAAmount: 101, issueBAmount: 99 } }, [51, 49]],
  ['nothing yet', {}, [null, null]],
  ['three outcomes', { outcomes: served('1', 'N', '2'), stats: bets(['1', 1], ['N', 1], ['2', 1]) }, [33, 33, 33]],
  ['one of three unknown', { outcomes: served('1', 'N', '2'), stats: bets(['1', 1], ['N', 1]) }, [null, null, null]],
  ['a list that was not sent', { outcomes: [], outcomeCount: 3 }, undefined],
])('shares from %s', (_, facts, expected) => {
  expect(shares(facts)).toEqual(expected);
});

test('an event without a list has two sides, named after its labels', () => {
  const two = event({ issueA: '  Oui ', issueB: ' ', winningIssue: 'B' });
  expect(getEventOutcomes(two)).toMatchObject([
    { id: 'e1:A', label: 'Oui', isWinner: false },
    { id: 'e1:B', label: 'B', isWinner: true },
  ]);
  expect(libelleIssueGagnante(two)).toBe('B');
  expect(aPlusDeDeuxIssues(two)).toBe(false);
});

test('an event of many outcomes names them by their code, and still reads as two sides', () => {
  const many = event({ outcomes: served('A', 'B', 'C'), issueA: 'Un', issueB: 'Deux' });
  expect(['A', 'C', 'Z', null].map((code) => nommerIssue(many, code, (side) => `camp ${side}`))).toEqual([
    'Équipe A',
    'Équipe C',
    'Z',
    '',
  ]);
  expect(getEventIssues(many)).toMatchObject({ nombreDIssues: 3, a: { label: 'Un', percentage: null } });
});

test.each([
  ['Oui, bien sûr', 'Non merci', ['Oui', 'Non']],
  ['No', 'YES!', ['No', 'YES']],
  ['Nonobstant', 'Yes', ['Nonobstant', 'Yes']],
])('« %s » and « %s » in short', (a, b, short) => {
  expect(libellesCourtsBinaires(a, b)).toEqual(short);
});

test('figures are taken from the first place that has some', () => {
  const stats = { totalAmount: '0', ...bets(['A', 4], ['B', 2]) };
  expect([getEventVolume(event({ stats })), getEventBetCount(event({ stats, totalBets: 0 }))]).toEqual([200, 6]);
});
