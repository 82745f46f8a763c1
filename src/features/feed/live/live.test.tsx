import { act, renderHook } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { purgerEtatsDeSession } from '#/core/session/purge';
import { FeedFreshnessProvider, useFeedFreshness } from './FeedFreshnessProvider';
import { prefetchFeedImages } from './prefetchFeedImages';

test('the count of new posts only rises, stops at 999 and ends with the session', async () => {
  const { result } = await renderHook(useFeedFreshness, { wrapper: FeedFreshnessProvider });
  const after = async (n: number) => {
    await act(async () => result.current.incrementNewPosts(n));
    return result.current.newPostsCount;
  };
  expect([await after(998), await after(-3), await after(5)]).toEqual([998, 998, 999]);
  await act(async () => purgerEtatsDeSession());
  expect(result.current.newPostsCount).toBe(0);
});

test('pictures are fetched ahead once each, ten at a time, twice a second', () => {
  const prefetch = jest.spyOn(Image, 'prefetch').mockResolvedValue(true);
  const now = jest.spyOn(Date, 'now');
  const urls = Array.from({ length: 12 }, (_, index) => `picture-${index}`);
  for (const at of [1000, 1200, 1500, 2500]) {
    now.mockReturnValue(at);
    prefetchFeedImages([null, '', ...urls]);
  }
  now.mockRestore();
  expect(prefetch.mock.calls.map(([batch]) => batch)).toEqual([urls.slice(0, 10), urls.slice(10)]);
});
