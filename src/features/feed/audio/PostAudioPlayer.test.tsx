import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { GestureHandlerRootView, State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import '#/i18n/i18n';
import { stored } from '#/platform/keyValue/fake';
import { devices } from '#/platform/player/fake';
import {
  __reinitialiserRepriseAuto,
  __reinitialiserVitesseLecture,
  definirRepriseAuto,
  definirVitesseLecture,
} from './audioPreferences';
import { FeedAudioProvider, useSetVisiblePostIds } from './FeedAudioProvider';
import { PostAudioPlayer } from './PostAudioPlayer';

const SPEED = '@zuv:audio_playback_speed';

/** Each letter of `rows` is a post, each of `visible` one on screen. */
function Rows({ rows, visible }: { rows: string; visible: string }) {
  const report = useSetVisiblePostIds();
  useEffect(() => report(new Set(visible)), [report, visible]);
  return [...rows].map((id, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: as in a list that recycles its rows.
    <PostAudioPlayer audioUrl={id} duration={40} key={place} postId={id} variant="v2" />
  ));
}

const list = (rows: string, visible = '') => (
  <ThemeProvider>
    <FeedAudioProvider>
      <GestureHandlerRootView>
        <Rows rows={rows} visible={visible} />
      </GestureHandlerRootView>
    </FeedAudioProvider>
  </ThemeProvider>
);

const pressOn = (testID: string, place = 0) => fireEvent.press(screen.getAllByTestId(testID)[place] as never);
const sounding = () => devices.filter(({ playing }) => playing).map(({ address }) => address);
const layOutTrack = () =>
  fireEvent(screen.getByTestId('audio-piste'), 'layout', { nativeEvent: { layout: { width: 112 } } });

beforeEach(() => {
  devices.length = 0;
  stored.clear();
  __reinitialiserRepriseAuto();
  __reinitialiserVitesseLecture();
});

test('nothing is opened before a press, one recording sounds at a time, and the end is a rest', async () => {
  await render(list('ab'));
  expect(devices).toEqual([]);
  await pressOn('audio-lecture');
  await pressOn('audio-lecture', 1);
  expect(sounding()).toEqual(['b']);

  await act(async () => devices[1]?.events.progress(12.7, 40));
  expect(screen.getByText('0:12')).toBeTruthy();
  await act(async () => devices[1]?.events.ended());
  expect(screen.getAllByText('0:40')).toHaveLength(2);
});

test.each([
  [true, ['a']],
  [false, []],
])('out of sight it pauses; back again with auto-resume %s', async (autoResume, back) => {
  definirRepriseAuto(autoResume);
  await render(list('ab', 'ab'));
  await pressOn('audio-lecture');
  await screen.rerender(list('ab', 'b'));
  expect(sounding()).toEqual([]);
  await screen.rerender(list('ab', 'ab'));
  expect(sounding()).toEqual(back);
});

test("a card on the screen's edge plays, and what the member paused stays paused", async () => {
  await render(list('ab', 'b'));
  await pressOn('audio-lecture');
  expect(sounding()).toEqual(['a']);
  await pressOn('audio-lecture');
  await screen.rerender(list('ab', 'x'));
  await screen.rerender(list('ab', 'a'));
  expect(sounding()).toEqual([]);
});

test('a recycled card gives the device back and plays its own post', async () => {
  await render(list('a'));
  await pressOn('audio-lecture');
  await screen.rerender(list('b'));
  expect(devices).toMatchObject([{ released: true }]);
  await fireEvent.press(screen.getByLabelText("Écouter l'enregistrement"));
  expect(sounding()).toEqual(['b']);
});

test('the track sets the place, untouched or playing, and so does a screen reader', async () => {
  await render(list('a'));
  await layOutTrack();
  await fireEvent(screen.getByTestId('audio-piste'), 'responderRelease', { nativeEvent: { locationX: 56 } });
  await pressOn('audio-lecture');
  expect(devices).toMatchObject([{ playing: true, position: 20 }]);

  await layOutTrack();
  const drag = [
    { state: State.BEGAN, x: 50 },
    { state: State.ACTIVE, x: 40 },
    { x: 31 },
    { state: State.CANCELLED, x: 31 },
  ];
  await act(async () => fireGestureHandler(getByGestureTestId('audio-geste'), drag));
  expect(devices).toMatchObject([{ playing: true, position: 10 }]);

  await fireEvent(screen.getByRole('adjustable'), 'accessibilityAction', { nativeEvent: { actionName: 'decrement' } });
  expect(devices[0]?.position).toBe(5);
});

test('the speed is read from the phone, goes round, and reaches what is playing', async () => {
  stored.set(SPEED, '2x');
  await render(list('a'));
  await screen.findByText('2x');
  await pressOn('audio-lecture');
  expect(devices[0]?.rate).toBe(2);
  await pressOn('audio-vitesse');
  expect([devices[0]?.rate, stored.get(SPEED)]).toEqual([0.75, '0.75']);
  expect(screen.getByText('0,75x')).toBeTruthy();
});

test.each([
  [1.5, '1,5x'],
  [1.25, '2x'],
])('a speed of %s chosen before the stored one is read', async (speed, shown) => {
  definirVitesseLecture(speed);
  stored.set(SPEED, '2');
  await render(list('a'));
  await act(async () => {});
  expect(screen.getByText(shown)).toBeTruthy();
});
