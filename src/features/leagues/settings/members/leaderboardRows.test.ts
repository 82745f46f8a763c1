import type { GroupLeaderboardPage } from '#/features/leagues/leaderboard';
import { classementPasCommence, etatDuClassement, lignesDuClassement, rangsAffiches } from './leaderboardRows';

const row = (rank: number, profit = 0, totalWins = 0) => ({
  userId: `m${rank}`,
  username: `m${rank}`,
  avatarUrl: null,
  rank,
  profit,
  totalWins,
});

const page = (fields: Partial<GroupLeaderboardPage>): GroupLeaderboardPage => ({
  leaderboard: [row(1), row(2)],
  myPosition: null,
  period: 'all_time',
  memberCount: 8,
  visibility: 'ALL',
  ...fields,
});

test.each([
  ['a tie shares its rank', [row(1, 500, 3), row(2, 500, 3), row(3, 200, 1)], [1, 1, 3]],
  ['fewer wins break a tie', [row(1, 500, 3), row(2, 500, 2)], [1, 2]],
  ['no tie reaches over a gap', [row(1, 500, 3), row(3, 500, 3)], [1, 3]],
])('%s', (_rule, rows, ranks) => expect(rangsAffiches(rows)).toEqual(ranks));

test.each([
  ['TOP_3', 7, [1, 2, 7]],
  ['TOP_3', 2, [1, 2]],
  ['HIDDEN', 7, [1, 2]],
] as const)('under %s, the own row of rank %i gives the rows %j', (visibility, rank, ranks) => {
  const rows = lignesDuClassement(page({ visibility, myPosition: { rank, ligne: row(rank) } }));
  expect(rows.map((one) => one.rank)).toEqual(ranks);
});

test.each([
  [page({}), true, 'lignes'],
  [page({ visibility: 'HIDDEN' }), false, 'masque'],
  [page({ leaderboard: [] }), false, 'vide'],
  [undefined, true, 'panne'],
  [undefined, false, 'chargement'],
])('while a load runs, the card shows what it has (%#)', (classement, enPanne, state) => {
  expect(etatDuClassement({ classement, chargement: true, enPanne })).toBe(state);
});

test.each([
  [[row(1, 500, 1)], false, true],
  [[row(1)], true, false],
  [[row(1)], undefined, true],
  [[row(1), row(2, -300)], undefined, false],
  [[], false, false],
])('the server says whether the ranking has started, else its figures do (%#)', (rows, hasSettledBets, notStarted) => {
  expect(classementPasCommence(rows, hasSettledBets)).toBe(notStarted);
});
