import { serveTheClient } from '#/core/api/testServer';
import type { GroupActivityItem, GroupActivityPage } from '#/features/leagues/activity';
import { type ActivityPages, flattenActivity, loadActivityPage, pageSuivanteActivite } from './activityPages';
import { type AutoLoadMemory, suiteAutomatique } from './autoLoad';
import { appliquerPariEnDirect, withPlacedBet, withResolvedBet } from './liveActivity';

const server = serveTheClient();

test('a list that has ended is asked for one item, which is dropped, while the other goes on', async () => {
  const moved = { id: 'm', type: 'BET_PLACED' };
  const answers = [
    { events: [{ id: 'e1' }], eventsCursor: 'e', movements: [moved], movementsCursor: 'm1' },
    { events: [{ id: 'e2' }, { eventId: 'e1' }], eventsCursor: '', movements: [moved], movementsCursor: 'm2' },
    { events: [{ id: 'e9' }], eventsCursor: 'again', movements: [moved] },
  ];
  server.answer = () => ({ status: 200, body: answers.shift() });
  const data: ActivityPages = { pages: [], pageParams: [] };
  const left: boolean[][] = [];
  let asked: ActivityPages['pageParams'][number];
  do {
    const page = await loadActivityPage('g', 'recent', asked);
    data.pages.push(page);
    data.pageParams.push(asked);
    left.push([flattenActivity(data).resteEvenements, flattenActivity(data).resteMouvements]);
    asked = pageSuivanteActivite(page, asked);
  } while (asked);

  expect(server.routes().map((route) => route.split('lastActivity')[1])).toEqual([
    '',
    '&eventsCursor=e&movementsCursor=m1',
    '&movementsCursor=m2&eventsLimit=1',
  ]);
  expect(left).toEqual([
    [true, true],
    [false, true],
    [false, false],
  ]);
  const { events, movements } = flattenActivity(data);
  expect([events, movements].map((rows) => rows.map(({ id }) => id))).toEqual([
    ['e1', 'e2'],
    ['m', 'm~1', 'm~2'],
  ]);
});

test.each([
  [
    'A',
    50,
    { amountA: 100, totalAmount: 300, countA: 1, totalBets: 2 },
    { amountA: 150, totalAmount: 350, countA: 2, totalBets: 3 },
  ],
  ['C', 50, { issueBAmount: 100, issueBCount: 4 }, { amountB: 150, countB: 5, totalBets: 1 }],
  ['B', 50, { amountB: null, issueBAmount: 7, totalAmount: null }, { amountB: null, totalAmount: null, countB: 1 }],
  ['A', undefined, { amountA: 100, totalAmount: 100 }, { amountA: 100, totalAmount: 100, countA: 1 }],
])('a live bet on %s of %p moves %j', (issue, amount, groupStats, moved) => {
  expect(appliquerPariEnDirect({ id: 'e', groupStats }, 'e', issue, amount).groupStats).toMatchObject(moved);
});

test('live rows come first, marked as made here, and leave other events alone', () => {
  const other = { id: 'other' };
  const page: GroupActivityPage = { events: [other], movements: [], hasMoreEvents: false, hasMoreMovements: false };
  const placed = withPlacedBet({ pages: [page], pageParams: [undefined] }, { eventId: 'e', issue: 'A', amount: 5 });
  const { events, movements } = flattenActivity(withResolvedBet(placed, { eventId: 'other', won: true }));
  expect(events[0]).toBe(other);
  expect(movements.map(({ id, type }: GroupActivityItem) => [id.replace(/\d+$/, ''), type])).toEqual([
    ['ws-resolved-', 'BET_WON'],
    ['ws-bet-', 'BET_PLACED'],
  ]);
});

test.each([
  [2, 1, 6],
  [2, 3, 5],
  [12, 12, 1],
])('a view that opens with %d rows and gains %d a page stops by itself after %d pages', (first, gain, expected) => {
  let memory: AutoLoadMemory | undefined;
  const look = (vue: string, pages: number) => {
    const step = suiteAutomatique(memory, { vue, pages, visibles: first + gain * (pages - 1), reste: true });
    memory = step.suivant;
    return step.charger;
  };
  let pages = 1;
  while (look('bets', pages)) pages += 1;
  expect(pages).toBe(expected);
  expect(look('bets', pages)).toBe(false);
  expect(look('another', 1)).toBe(first < 12);
});
