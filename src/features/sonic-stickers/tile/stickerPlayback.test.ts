import { devices, player } from '#/platform/player/fake';
import { __reinitialiserSonsApp, basculerSonsApp } from '#/ui/sounds/appSounds';
import { createStickerPlayback } from './stickerPlayback';

let detach: () => void;

function tapped({ held = false } = {}) {
  const tile = createStickerPlayback('but.m4a', 2.5);
  detach = tile.attach();
  tile.hold(held);
  tile.play();
  return tile;
}

const device = () => devices.at(-1);

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  detach();
  __reinitialiserSonsApp();
  jest.useRealTimers();
});

test('the sound begins with the visual and plays once; the next tap plays it again', () => {
  const tile = tapped();
  expect(device()?.playing).toBe(false);
  tile.visualLoaded();
  expect(device()).toMatchObject({ playing: true, muted: false, asked: false });
  device()?.events.ended();
  expect(tile.phase.read()).toBe('idle');
  tile.play();
  jest.advanceTimersByTime(300);
  expect(device()?.playing).toBe(true);
});

test('with the sounds of the app off, it moves in silence', () => {
  basculerSonsApp();
  tapped().visualLoaded();
  expect(device()).toMatchObject({ playing: true, muted: true });
});

test('held, it waits as long as it is told; a sound without an end stops after its margin', () => {
  const tile = tapped({ held: true });
  jest.advanceTimersByTime(60_000);
  expect([tile.phase.read(), device()?.playing]).toEqual(['sounding', false]);
  tile.hold(false);
  jest.advanceTimersByTime(5499);
  expect(device()?.playing).toBe(true);
  jest.advanceTimersByTime(1);
  expect([tile.phase.read(), device()?.playing]).toEqual(['idle', false]);
});

test('it comes to rest when another sound starts', () => {
  const tile = tapped();
  tile.visualLoaded();
  player.open('voice.m4a').play();
  expect(tile.phase.read()).toBe('idle');
});

test('a tile that goes before its start never sounds', () => {
  tapped();
  detach();
  jest.advanceTimersByTime(1000);
  expect(device()).toMatchObject({ playing: false, released: true });
});
