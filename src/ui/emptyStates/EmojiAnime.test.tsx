/*
 * Plays `EmojiAnime` through loading, tapping and failing, with a fake clock and spies in place of
 * the two animation methods of `Image`. Each test fires `load` or `error` itself, then reads from
 * the glyph and the spies what the component did.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { setSystemSetting } from '#/platform/accessibility/fake';

// Set here and followed by `require`, because an `import` would be hoisted above this line and
// read the address too early.
process.env.EXPO_PUBLIC_ANIMATED_EMOJI_URL = 'https://emoji.test/';
// Read when the module loads.
const { EmojiAnime } = require('./EmojiAnime') as typeof import('./EmojiAnime');

/**
 * Both spies return promises, since the component calls `catch` on the result.
 */
const start = jest.spyOn(Image.prototype, 'startAnimating').mockResolvedValue();
const stop = jest.spyOn(Image.prototype, 'stopAnimating').mockResolvedValue();
/**
 * The emoji is `aria-hidden`, so the queries would pass it over without this.
 */
const cache = { includeHiddenElements: true };
const emoji = (nom: 'loutre' | 'cloche') => (
  <ThemeProvider>
    <EmojiAnime emoji={nom} testID="emoji" />
  </ThemeProvider>
);
const image = () => screen.getByTestId('emoji-image', cache);
const passer = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
// Put back so that one test's setting doesn't reach the next.
afterEach(() => setSystemSetting('reduceMotion', false));

test('it plays for six seconds after it has come, and again after a tap', async () => {
  await render(emoji('loutre'));
  expect(screen.getByText('🦦', cache)).toBeTruthy();
  await fireEvent(image(), 'load', { nativeEvent: {} });
  expect(screen.queryByText('🦦', cache)).toBeNull();
  await passer(5000);
  await fireEvent.press(screen.getByTestId('emoji', cache));
  expect(start).toHaveBeenCalledTimes(1);
  // The tap at 5 s began a new six seconds, so the stop is due at 11 s: none yet at 10.9 s, one at
  // 11.1 s.
  await passer(5900);
  expect(stop).not.toHaveBeenCalled();
  await passer(200);
  expect(stop).toHaveBeenCalledTimes(1);
  // Another emoji is a new instance, which waits for its own picture and shows its glyph again.
  await screen.rerender(emoji('cloche'));
  expect(screen.getByText('🔔', cache)).toBeTruthy();
});

test('with less motion it stands still', async () => {
  setSystemSetting('reduceMotion', true);
  await render(emoji('loutre'));
  await fireEvent(image(), 'load', { nativeEvent: {} });
  await fireEvent.press(screen.getByTestId('emoji', cache));
  await passer(7000);
  expect(start).not.toHaveBeenCalled();
  expect(stop).not.toHaveBeenCalled();
});

test('a picture that never comes leaves the emoji itself', async () => {
  await render(emoji('loutre'));
  await fireEvent(image(), 'error', { nativeEvent: { error: 'none' } });
  expect(screen.getByText('🦦', cache)).toBeTruthy();
  await fireEvent.press(screen.getByTestId('emoji', cache));
  expect(start).not.toHaveBeenCalled();
});
