import type { EventStats } from '#/features/events/event';
import { deriveCamps, tauxLisible } from './camps';

const event = (stats: EventStats) => ({ id: 'e1', title: '', issueA: 'Oui', issueB: 'Non', stats });

test.each<[string, EventStats, [number | null, number | null], 'A' | 'B' | null]>([
  [
    'the stakes count before the bets',
    { issueAAmount: 3, issueBAmount: 5, issueACount: 9, issueBCount: 1 },
    [38, 62],
    'B',
  ],
  ['a total of 0 is a total', { totalAmountA: 0, issueAAmount: 90, totalAmountB: 10 }, [0, 100], 'B'],
  ['without stakes the bets decide', { totalAmountA: 0, issueACount: 2, issueBCount: 1 }, [67, 33], 'A'],
  ['figures may be texts, and a tie goes to the first side', { issueAAmount: '500', issueBAmount: 500 }, [50, 50], 'A'],
  ['nobody leads where nobody bet', {}, [null, null], null],
])('%s', (_, stats, shares, favourite) => {
  const { camps, favori } = deriveCamps(event(stats));
  expect([camps.map(({ pct }) => pct), favori]).toEqual([shares, favourite]);
});

test.each([
  [500, 'fr', '5'],
  [525, 'fr', '5,3'],
  [525, 'en', '5.3'],
])('%i basis points read %s: %s', (rate, language, text) => {
  expect(tauxLisible(rate, language)).toBe(text);
});
