import { recorder } from '#/platform/recorder';
import { microphone } from '#/platform/recorder/fake';
import { createTakeRecorder, niveauDuMicro } from './takeRecorder';

function open() {
  const heard = { onFini: jest.fn(), onEchec: jest.fn() };
  const onRefused = jest.fn();
  const takes = createTakeRecorder();
  takes.listen(heard);
  return { ...takes, ...heard, onRefused, start: () => takes.start(onRefused) };
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.restoreAllMocks();
  Object.assign(microphone, { permission: { granted: true, canAskAgain: true }, isOpen: false });
});

test.each([
  [-75, 0],
  [-30, 0.5],
  [3, 1],
  [null, null],
  [Number.NaN, null],
])('%s dB is a level of %s', (decibels, level) => expect(niveauDuMicro(decibels)).toBe(level));

test('a take left running ends at six seconds and is delivered once', async () => {
  const { start, stopRecording, onFini } = open();
  await start();
  jest.advanceTimersByTime(6000);
  expect(await stopRecording()).toBeNull();
  await jest.advanceTimersByTimeAsync(1000);
  expect(onFini.mock.calls).toEqual([[{ uri: expect.any(String), durationSeconds: 6 }]]);
  expect(microphone.isOpen).toBe(false);
});

test('a take is under way until its file is there, or the step would go on with the one before it', async () => {
  const { state, start, stopRecording, onFini } = open();
  onFini.mockImplementation(() => expect(state.read().isRecording).toBe(false));
  await start();
  const stopping = stopRecording();
  expect(state.read().isRecording).toBe(true);
  await stopping;
  expect(onFini).toHaveBeenCalledTimes(1);
});

test('a take that the device ends lasts as long as it was seen to', async () => {
  const { start, onFini } = open();
  await start();
  jest.advanceTimersByTime(1250);
  microphone.isOpen = false;
  await jest.advanceTimersByTimeAsync(500);
  expect(onFini).toHaveBeenCalledWith(expect.objectContaining({ durationSeconds: 1.2 }));
});

test.each(['start', 'take', 'stop'])(
  'a cancel during the %s delivers nothing and frees the microphone',
  async (moment) => {
    const { start, stopRecording, cancelRecording, onFini, onEchec } = open();
    const starting = start();
    if (moment !== 'start') await starting;
    await Promise.all([starting, moment === 'stop' && stopRecording(), cancelRecording()]);
    expect(microphone.isOpen).toBe(false);
    await jest.advanceTimersByTimeAsync(7000);
    expect([onFini.mock.calls, onEchec.mock.calls]).toEqual([[], []]);
  },
);

test('a refused microphone is asked for, and explained, each time', async () => {
  microphone.permission = { granted: false, canAskAgain: false };
  const { start, onRefused } = open();
  expect([await start(), await start()]).toEqual([false, false]);
  expect(onRefused.mock.calls).toEqual([[false], [false]]);
});

test('a take without a file is a failure', async () => {
  jest
    .spyOn(recorder, 'start')
    .mockResolvedValue({ status: jest.fn(), stop: () => Promise.reject(new Error('empty')) });
  const { start, stopRecording, onEchec } = open();
  await start();
  expect(await stopRecording()).toBeNull();
  expect(onEchec).toHaveBeenCalledTimes(1);
});
