/*
 * Checks that the filmstrip survives a failed frame and reuses the frames it already has, by
 * moving the view away and back.
 */
import { renderHook, waitFor } from '@testing-library/react-native';
import { videoFrames } from '#/platform/videoFrames';
import { useBandeDeVignettes } from './thumbnails';
import type { VueDeBande } from './vueDeBande';

test('a frame that fails leaves its slot empty, and a view that comes back asks only for that one', async () => {
  const frameAt = jest.spyOn(videoFrames, 'frameAt').mockImplementation(async (_uri, ms) => {
    if (ms === 2500) throw new Error('No frame.');
    return String(ms);
  });
  const whole = { debutMs: 0, finMs: 8000 };
  // Eight slices of 1000 ms have their middles at 500, 1500 and so on; 2500 is the one that
  // throws.
  const strip = ['500', '1500', null, '3500', '4500', '5500', '6500', '7500'];
  const { result, rerender } = await renderHook((vue: VueDeBande) => useBandeDeVignettes('v', vue), {
    initialProps: whole,
  });
  await waitFor(() => expect(result.current).toEqual(strip));
  await rerender({ debutMs: 12_000, finMs: 28_000 });
  await waitFor(() => expect(result.current[7]).toBe('27000'));
  frameAt.mockClear();
  await rerender(whole);
  await waitFor(() => expect(result.current).toEqual(strip));
  // The other seven come from the cache, where a failure is not kept.
  expect(frameAt.mock.calls).toEqual([['v', 2500, 0.4]]);
});
