import { act, render } from '@testing-library/react-native';
import { useEffect } from 'react';
import '#/i18n/i18n';
import { useEnregistrementPost } from './useEnregistrementPost';

type Recorder = ReturnType<typeof useEnregistrementPost>;

function Host({ delivered, held }: { delivered: number[]; held: { recorder?: Recorder } }) {
  const recorder = useEnregistrementPost({
    audio: null,
    onAudioReady: ({ duration }) => delivered.push(duration),
    onAudioCleared: () => {},
  });
  useEffect(() => void Object.assign(held, { recorder }));
  return recorder.controller;
}

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

test.each([
  ['finished after 0.9 s', 900, 'handleFinish', []],
  ['finished after 2.5 s', 2500, 'handleFinish', [2]],
  ['cancelled', 2500, 'handleCancel', []],
  ['left running', 61_000, null, [60]],
] as const)('a take that is %s', async (_name, ms, end, durations) => {
  const delivered: number[] = [];
  const held: { recorder?: Recorder } = {};
  await render(<Host delivered={delivered} held={held} />);
  await act(async () => held.recorder?.handleStart());
  await pass(ms);
  expect(held.recorder?.isRecording).toBe(end !== null);
  if (end) await act(async () => held.recorder?.[end]());
  await pass(500);
  expect(delivered).toEqual(durations);
});
