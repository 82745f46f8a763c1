import { serveTheClient } from '#/core/api/testServer';
import { acceptKlash, getWall, getWallBet, getWallBetByCode } from './wallApi';
import { wallErrorMessageKey, wallErrorRetryAfter } from './wallErrors';

const server = serveTheClient();
const answer = (body: unknown, status = 200, headers = {}) => {
  server.answer = () => ({ status, body, headers });
};
const K = { id: 'k1' };
const LAST = { items: [K], nextCursor: null, hasMore: false, total: null };

test.each([
  [[K], LAST],
  [
    { data: [K], nextCursor: 'c2', hasMore: true, total: 9 },
    { items: [K], nextCursor: 'c2', hasMore: true, total: 9 },
  ],
  [{ items: [K, null], hasMore: 'true', total: '9' }, LAST],
  [{ data: { items: [K] } }, { ...LAST, items: [] }],
])('%j is read as a page', async (body, page) => {
  answer(body);
  expect(await getWall({ sort: 'amount', mine: true }, 'c1')).toEqual(page);
  expect(server.routes()).toEqual(['GET /wall?sort=amount&mine=true&cursor=c1&limit=20']);
});

test('takes are checked one by one, and an id stays inside its path', async () => {
  const take = { amount: 500, createdAt: 't' };
  const acceptances = [
    { ...take, amount: '500' },
    { amount: 500 },
    { ...take, user: { id: 'u', username: '' }, betId: 'b', x: 1 },
  ];
  answer({ data: { ...K, acceptances } });
  expect(await getWallBet('../me')).toEqual({ ...K, acceptances: [{ ...take, user: null, betId: 'b' }] });
  expect(server.routes()).toEqual(['GET /wall/..%2Fme']);
});

test('an unknown number is no klash, a broken server is a failure', async () => {
  answer({}, 404);
  expect(await getWallBetByCode('K7X2QA')).toBeNull();
  answer({}, 500);
  await expect(getWallBetByCode('K7X2QA')).rejects.toBeDefined();
});

test('a refusal with a wall code keeps its code and status', async () => {
  answer({ error: 'wall_bet_closed' }, 409);
  await expect(acceptKlash('k1', 100_000)).rejects.toMatchObject({
    code: 'wall_bet_closed',
    status: 409,
    message: 'Action refusée par le mur (wall_bet_closed).',
  });
});

test.each([
  [{ response: { status: 400, data: { error: 'other' } } }, 'wall.errGeneric', null],
  [{ response: { status: 429, headers: { 'retry-after': '12' } } }, 'wall.errRateLimitDelay', 12],
  [{ response: { status: 429, headers: { 'retry-after': '0.4' } } }, 'wall.errRateLimit', null],
  [{ response: { data: { statusCode: 429, retryAfter: 2.2 } } }, 'wall.errRateLimitDelay', 3],
  [{ code: 'wall_disabled', status: 429 }, 'wall.errDisabled', null],
  [null, 'wall.errGeneric', null],
])('%j is told by %s', (error, key, seconds) => {
  expect([wallErrorMessageKey(error), wallErrorRetryAfter(error)]).toEqual([key, seconds]);
});
