import { jaugeDuChat } from './jauge';

const issue = { id: 'a', displayOrder: 0, isWinner: null, percentage: null };
const page = {
  marche: {
    montantParIssue: { A: 50, B: 50 },
    parisParIssue: { A: 2, B: 1 },
    parts: { A: 50, B: 50 },
    total: 100,
    totalParis: 3,
  },
  issues: [
    { ...issue, code: 'A', label: 'Oui' },
    { ...issue, code: 'B', label: 'Non' },
  ],
};
const outcomes = (A: unknown, B: unknown, bets = {}) => ({
  byOutcome: [
    { code: 'A', totalAmount: A, ...bets },
    { code: 'B', totalAmount: B, ...bets },
  ],
});

test.each<[told: object | null, shares: number[], bets: number]>([
  [null, [50, 50], 3],
  [{}, [50, 50], 3],
  [outcomes(300, 100, { totalBets: 4 }), [75, 25], 8],
  [outcomes('300', 100, { betCount: 4 }), [75, 25], 8],
  [{ issueA: { totalAmount: 300 }, issueB: { totalAmount: 100 } }, [75, 25], 3],
  [outcomes(300, 'beaucoup'), [50, 50], 3],
  [outcomes({ zuv: 3 }, undefined), [50, 50], 3],
])('%j is shown as %j of %i bets', (told, shares, bets) => {
  const gauge = jaugeDuChat(told, page);
  expect([gauge?.segments.map(({ percent }) => percent), gauge?.totalBets]).toEqual([shares, bets]);
});
