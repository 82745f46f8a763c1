import { ApiRequestError } from '#/core/api/apiClient';
import { serveTheClient } from '#/core/api/testServer';
import { toast } from '#/core/toast';
import { clearReports, reported } from '#/platform/monitoring/fake';
import {
  cancelBet,
  getBetById,
  getCancelPreview,
  getMesParisReglesSurLEvenement,
  getResolvedBets,
  getUserBets,
  placeBet,
  placeCascadeBet,
  resolvedBetsNextPage,
} from './betsApi';
import {
  FENETRE_PLACEMENT_MS,
  notificationDejaMontree,
  reinitialiserPlacement,
  signalerPlacement,
} from './placementWindow';

const server = serveTheClient();

beforeEach(() => {
  reinitialiserPlacement();
  clearReports();
});

const answer = (body: unknown, status = 200) => {
  server.answer = () => ({ status, body });
};
const askedFor = () => decodeURIComponent(server.routes().at(-1) ?? '');
const failureOf = (request: Promise<unknown>) => request.catch((failure: unknown) => failure);

test('lists come bare or wrapped; a bet whose stake has gone back reads refunded', async () => {
  const bet = { id: 'b1', issue: 'A', amount: 1000, status: 'MATCHED', amountRefunded: 1000 };
  const partly = { ...bet, id: 'b2', amountRefunded: 999 };
  const won = { ...bet, id: 'b3', status: 'WON' };
  const empty = { ...bet, id: 'b4', amount: 0 };
  for (const body of [[bet, partly, won, empty], { data: [bet, partly, won, empty] }]) {
    answer(body);
    expect((await getUserBets()).map(({ status }) => status)).toEqual(['REFUNDED', 'MATCHED', 'WON', 'MATCHED']);
  }
  answer({ data: bet });
  expect((await getBetById('b/1')).status).toBe('REFUNDED');
  expect(server.routes().at(-1)).toBe('GET /bets/b%2F1');
  answer({ items: [] });
  expect(await getMesParisReglesSurLEvenement('e1')).toEqual([]);
});

test('the open bets come whole, over as many pages as there are', async () => {
  const pages = [['b1', 'b2'], ['b2', 'b3'], ['b4']];
  server.answer = () => {
    const page = Number(new URLSearchParams(server.routes().at(-1)?.split('?')[1]).get('page') ?? 1);
    const data = pages[page - 1]?.map((id) => ({ id, issue: 'A', amount: 1000, status: 'MATCHED' }));
    return { status: 200, body: { data, meta: { page, totalPages: 3 } } };
  };
  expect((await getUserBets()).map(({ id }) => id)).toEqual(['b1', 'b2', 'b3', 'b4']);
});

test.each([getUserBets, getResolvedBets])('a page that is not the API’s is no empty list of bets', async (read) => {
  answer('<html></html>');
  await expect(read()).rejects.toThrow('no bets');
});

test('settled bets are asked for page by page, with what narrows them', async () => {
  answer([{}, {}, {}]);
  const page = await getResolvedBets(2, 15, { minAmount: 0, maxAmount: null, q: '', createdAfter: '2026-01-01' });
  expect(page.meta).toEqual({ total: 3, page: 2, limit: 15, totalPages: 1 });
  expect(resolvedBetsNextPage(page)).toBeUndefined();
  expect(askedFor()).toBe(
    'GET /bets?include=event&status=WON,LOST,CANCELLED,REFUNDED&orderBy=updatedAt:desc&page=2&limit=15&createdAfter=2026-01-01&minAmount=0',
  );
  const meta = { total: 40, page: 1, limit: 15, totalPages: 3 };
  answer({ data: [], meta });
  expect(resolvedBetsNextPage(await getResolvedBets())).toBe(2);
});

test('a stake goes out with a key; a refusal keeps its code', async () => {
  answer({ message: 'Trop tard', error: 'bet_irrevocable_market' }, 409);
  expect(await failureOf(cancelBet('b1'))).toMatchObject({ status: 409, code: 'bet_irrevocable_market' });
  expect(await failureOf(getCancelPreview('b1'))).toBeInstanceOf(ApiRequestError);
  expect(server.calls.map(({ headers }) => [Boolean(headers['x-idempotency-key']), headers['x-silent-error']])).toEqual(
    [
      [true, '1'],
      [false, 'true'],
    ],
  );
  await failureOf(placeBet('e1', 'A', 5000));
  answer({ ok: true });
  await placeBet('e1', 'A', 5000);
  expect(reported.counts.map(({ name }) => name).filter((name) => name.startsWith('bet.'))).toEqual([
    'bet.failed',
    'bet.placed',
  ]);
});

test.each<[number, object, object]>([
  [409, { error: 'betting_locked_pool_phase_imminent' }, { message: 'Betting locked (pool phase active).' }],
  [409, { error: 'betting_locked_pool_phase_active', message: 'Fermé' }, { message: 'Fermé' }],
  [409, { error: 'group_inactive' }, { isAxiosError: true }],
  [400, { error: 'betting_locked_pool_phase_active' }, { isAxiosError: true }],
])('a cascade refused with %p and %j', async (status, body, failure) => {
  answer(body, status);
  const request = placeCascadeBet({ eventId: 'e1', issue: 'A', amount: 1 }, { idempotencyKey: 'k' });
  expect(await failureOf(request)).toMatchObject(failure);
  expect(server.calls[0]?.headers['x-idempotency-key']).toBe('k');
  expect(notificationDejaMontree('bet_matched', 'e1')).toBe(true);
});

test('a lost answer never invites to bet again', async () => {
  const shown = jest.fn();
  const stop = toast.subscribe(shown);
  answer({}, 500);
  await failureOf(placeCascadeBet({ eventId: 'e1', issue: 'A', amount: 1 }));
  stop();
  expect(shown).not.toHaveBeenCalled();
});

test('the member is not told again what the app is showing', () => {
  const isTold = (type: string, eventId: unknown, after: number) => notificationDejaMontree(type, eventId, after);
  signalerPlacement('e1', 0);
  expect(isTold('bet_matched', 'e1', FENETRE_PLACEMENT_MS - 1)).toBe(true);
  expect(isTold('BET_MATCHED', 'e2', 0)).toBe(false);
  expect(isTold('GROUP_MESSAGE', 'e1', 0)).toBe(false);
  expect(isTold('BET_MATCHED', 'e1', FENETRE_PLACEMENT_MS)).toBe(false);
  signalerPlacement(undefined, 0);
  expect([isTold('BET_PLACED', 'e3', 5), isTold('BET_PLACED', undefined, 5)]).toEqual([true, true]);
});
