import { answerRequests } from '#/core/api/testAnswers';
import { getUnifiedFeed } from '#/features/feed/api/feedApi';
import {
  acceptKlash,
  cancelKlash,
  createKlash,
  getEventWall,
  getWall,
  getWallBet,
  getWallBetByCode,
} from '#/features/wall/api/wallApi';
import type { WallRequest } from '#/features/wall/filters/wallFilter';
import type { WallPage } from '#/features/wall/klash';
import { setModeDemoMur } from './demoMode';
import { reinitialiserMurDemo } from './demoWall';

const asked: unknown[] = [];
answerRequests(({ url }) => {
  asked.push(url);
  return { body: { items: [], hasMore: false } };
});

beforeEach(async () => {
  asked.length = 0;
  reinitialiserMurDemo();
  await setModeDemoMur(true);
});

const cases = ({ items }: WallPage) => items.map(({ id }) => id.replace('demo-', '')).join(' ');

test.each<[WallRequest, string]>([
  [{}, '9 3 1 1b 2 2b 4 5 6 7 8'],
  [{ sort: 'closing' }, '9 2b 1 2 4 3 1b 5 6 7 8'],
  [{ sort: 'amount', minAmount: 50_000 }, '9 3 5 1 2b 4'],
  [{ anonymousOnly: true, maxAmount: 25_000 }, '2 8'],
  [{ userId: 'user-2' }, '6'],
  [{ closingBefore: new Date(Date.now() + 3_600_000).toISOString() }, '9 7 8'],
  [{ q: 'presidentielle' }, '5'],
])('listing %j', async (filter, listed) => expect(cases(await getWall(filter))).toBe(listed));

test('an event gets its copies once', async () => {
  await getEventWall('e1');
  await cancelKlash('demo-1@e1');
  expect(cases(await getEventWall('e1'))).toBe('1b@e1 2@e1 2b@e1');
});

test('posting, taking and cancelling ask the server nothing', async () => {
  await createKlash({ eventId: 'e1', issue: 'B', amount: 5500, isAnonymous: true });
  expect(await getWallBet('demo-publie-1')).toMatchObject({ minMatchAmount: 550, isOwn: true, poster: { id: null } });
  expect(await acceptKlash('demo-4', 20_000)).toMatchObject({ remaining: 12_000, status: 'OPEN' });
  expect(await acceptKlash('demo-4', 40_000)).toMatchObject({ matchedAmount: 12_000, status: 'COMPLETED' });
  expect(await cancelKlash('demo-2b')).toMatchObject({ refundedAmount: 12_800 });
  await expect(acceptKlash('k1', 100)).rejects.toMatchObject({ code: 'wall_bet_closed', status: 404 });
  expect(await getWallBetByCode('K7X2QA')).toBeNull();
  expect(asked).toEqual([]);
});

test('the feed has demo klashs on its first page only, and only while the switch is on', async () => {
  expect((await getUnifiedFeed({})).items).toHaveLength(3);
  expect((await getUnifiedFeed({ cursor: 'next' })).items).toEqual([]);
  await setModeDemoMur(false);
  expect((await getUnifiedFeed({})).items).toEqual([]);
});
