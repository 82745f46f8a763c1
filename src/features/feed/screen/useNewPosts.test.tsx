import { act, renderHook } from '@testing-library/react-native';
import { FeedFreshnessProvider, useFeedFreshness } from '#/features/feed/live/FeedFreshnessProvider';
import { useNewPosts } from './useNewPosts';

test('new posts are still announced after a search, until the whole feed has been read anew', async () => {
  jest.useFakeTimers();
  const { result, rerender } = await renderHook(
    ([readAt, isWholeFeed]: [number, boolean]) => ({
      count: useNewPosts(readAt, 0, isWholeFeed),
      ...useFeedFreshness(),
    }),
    { wrapper: FeedFreshnessProvider, initialProps: [0, true] },
  );
  const later = () => {
    jest.advanceTimersByTime(1000);
    return Date.now();
  };
  await rerender([later(), true]);
  const readAgainAt = later();
  later();
  await act(async () => result.current.incrementNewPosts(3));
  await rerender([later(), false]);
  await rerender([readAgainAt, true]);
  expect(result.current.count).toBe(3);
  // Told of while the feed's answer waited for the klashs.
  const answeredAt = later();
  later();
  await act(async () => result.current.incrementNewPosts());
  await rerender([answeredAt, true]);
  expect(result.current.count).toBe(0);
  // Read again after they were told of, but held above what was being read: a search lets them in.
  await act(async () => result.current.incrementNewPosts(2));
  const heldAt = later();
  await rerender([later(), false]);
  await rerender([heldAt, true]);
  expect(result.current.count).toBe(0);
});
