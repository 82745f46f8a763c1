import { player } from '#/platform/player';
import { devices } from '#/platform/player/fake';
import { recorder } from '#/platform/recorder';
import { files, microphone } from '#/platform/recorder/fake';
import { changeMode, soundIsFree, takeSound } from './owner';

const nothing = () => {};

test('a call ends a recording and keeps its file, and nothing sounds or records until it is over', async () => {
  const music = player.open('a');
  music.play();
  const take = await recorder.start();
  expect([music.status().phase, devices.at(-1)?.playing]).toEqual(['paused', false]);
  music.play();
  expect([music.status().phase, take.status().isRecording]).toEqual(['failed', true]);

  const hangUp = takeSound('call', nothing);
  await soundIsFree();
  expect([microphone.isOpen, take.status().isRecording]).toEqual([false, false]);
  expect(files.has((await take.stop()) ?? '')).toBe(true);
  await expect(recorder.start()).rejects.toThrow();

  hangUp?.();
  music.play();
  expect(music.status().phase).toBe('playing');
});

test('a take that was just opening when the call came is closed, too', async () => {
  const opening = recorder.start();
  const hangUp = takeSound('call', nothing);
  await soundIsFree();
  expect([(await opening).status().isRecording, microphone.isOpen]).toEqual([false, false]);
  hangUp?.();
});

test("the phone's mode stands before a call begins, and doesn't change until it is over", async () => {
  const modes: string[] = [];
  const set = (mode: string) => changeMode(async () => void modes.push(mode));
  await set('loud');
  const hangUp = takeSound('call', nothing);
  await set('recording');
  await set('quiet');
  expect(modes).toEqual(['loud']);
  hangUp?.();
  expect(modes).toEqual(['loud', 'quiet']);
});
