import { act } from '@testing-library/react-native';
import { answerRequests } from '#/core/api/testAnswers';
import { forgetEverything, settle, show } from '#/features/auth/testGuest';
import { useActivityRows } from './activityQueries';

const item = (type: string, id: number, more = {}) => ({
  id: `a${id}`,
  type,
  userId: 'u',
  username: 'awa',
  amount: 500,
  ...more,
});
const results = Array.from({ length: 20 }, (_, id) => item('BET_WON', id));
const seen = jest.fn();

function Reader() {
  seen(useActivityRows());
  return null;
}

test.each([
  ['results alone', results, [0, 20, 40, 60], []],
  ['a page that is empty, though more should follow', [], [0, 20], []],
  [
    'bets on the second page',
    [item('BET_PLACED', 20), item('BET_PLACED', 21, { audience: 'PRIVATE' })],
    [0, 20],
    [500, undefined],
  ],
])('hidden results are paged past, four pages at the most: %s', async (_name, second, asked, amounts) => {
  jest.useFakeTimers();
  forgetEverything();
  const offsets: number[] = [];
  answerRequests(({ url, params }) => {
    if (url !== '/social/activity') return {};
    offsets.push(params.offset);
    return { body: { activities: params.offset === 20 ? second : results, hasMore: true } };
  });
  await show(<Reader />);
  for (let round = 0; round < 8; round += 1) await settle(50);
  expect(offsets).toEqual(asked);
  expect(seen).toHaveBeenLastCalledWith(
    expect.objectContaining({ isLoading: false, rows: amounts.map((amount) => expect.objectContaining({ amount })) }),
  );
});

test('who has read to the end goes on past a page of hidden results', async () => {
  jest.useFakeTimers();
  forgetEverything();
  answerRequests(async ({ url, params }) => {
    if (url !== '/social/activity') return {};
    await new Promise((done) => setTimeout(done, 20));
    const type = params.offset === 20 ? 'BET_WON' : 'BET_PLACED';
    const activities = results.map((_, place) => item(type, params.offset + place));
    return { body: { activities, hasMore: params.offset < 40 } };
  });
  await show(<Reader />);
  await settle(50);
  expect(seen.mock.lastCall[0].rows).toHaveLength(20);
  await act(async () => seen.mock.lastCall[0].next.onEndReached());
  for (let round = 0; round < 4; round += 1) await settle(50);
  expect(seen.mock.lastCall[0].rows).toHaveLength(40);
});
