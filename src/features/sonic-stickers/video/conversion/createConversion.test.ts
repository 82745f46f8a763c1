import { EventEmitter } from 'node:events';
import type { AxiosProgressEvent } from 'axios';
import type { Socket } from 'socket.io-client';
import { answerRequests, type GivenAnswer } from '#/core/api/testAnswers';
import { socketService } from '#/core/socket/socketService';
import { refused } from '#/features/sonic-stickers/creation/testing/refused';
import type { ZuvSonic } from '#/native/sonic';
import { createConversion } from './createConversion';
import { motifDEnvoi, motifDeCreation } from './failureReasons';
import { fakeSonic } from './testing/fakeSonic';
import type { VideoToStickerResult } from './watchConversion';

const REQUEST = { videoUri: 'file:///v.mp4', name: 'But', startTime: 2 };

function start(module: ZuvSonic | null = null) {
  const socket = new EventEmitter();
  socketService._socket = socket as unknown as Socket;
  const server = {
    upload: { body: { conversionId: 'c1', id: 's1', name: 'But' } } as GivenAnswer,
    status: { body: { status: 'PROCESSING' } } as GivenAnswer,
    uploads: 0,
    polls: 0,
  };
  answerRequests(({ method, onUploadProgress }) => {
    onUploadProgress?.({ loaded: 1, total: 1 } as AxiosProgressEvent);
    server[method === 'post' ? 'uploads' : 'polls'] += 1;
    return method === 'post' ? server.upload : server.status;
  });
  const onStored = jest.fn();
  const find = jest.fn(async (): Promise<VideoToStickerResult | null> => null);
  const conversion = createConversion(module, onStored, { note: () => {}, find });
  return { ...conversion, now: conversion.state.read, socket, server, onStored, find };
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation(() => {});
});
afterEach(() => jest.clearAllTimers());

test("the socket ends this conversion, not another one's, and nothing is asked afterwards", async () => {
  const { submit, now, socket, server, onStored } = start();
  await submit(REQUEST);
  socket.emit('sstk:conversion_failed', { conversionId: 'other' });
  socket.emit('sstk:conversion_complete', { conversionId: 'other', stickerId: 's0' });
  expect(now().status).toBe('processing');
  const result = { stickerId: 's1', visualUrl: 'v.webp', name: 'But' };
  socket.emit('sstk:conversion_complete', { conversionId: 'c1', ...result });
  await jest.advanceTimersByTimeAsync(200_000);
  expect(now()).toMatchObject({ status: 'completed', result });
  expect([server.polls, socket.eventNames(), onStored.mock.calls.length]).toEqual([0, [], 1]);
});

test("an end that is pushed before the upload's answer isn't missed", async () => {
  const { submit, now, socket } = start();
  const uploaded = submit(REQUEST);
  socket.emit('sstk:conversion_complete', { conversionId: 'c1', stickerId: 's1' });
  socket.emit('sstk:conversion_failed', { conversionId: 'other' });
  await uploaded;
  expect([now().result?.stickerId, socket.eventNames()]).toEqual(['s1', []]);
});

test('giving up a conversion that took too long has the stickers read again, and its late end changes nothing', async () => {
  const { submit, reset, now, socket, onStored } = start();
  await submit(REQUEST);
  await jest.advanceTimersByTimeAsync(153_000);
  reset();
  socket.emit('sstk:conversion_complete', { conversionId: 'c1', stickerId: 's1' });
  expect([now().status, onStored.mock.calls.length]).toEqual(['idle', 1]);
});

test('a silent socket is followed by forty polls, and a conversion that took too long can be watched again', async () => {
  const { submit, reprendre, now, server } = start();
  await submit(REQUEST);
  server.status = { body: { status: 'COMPLETED' } };
  await jest.advanceTimersByTimeAsync(32_999);
  expect(server.polls).toBe(0);
  await jest.advanceTimersByTimeAsync(120_000);
  expect([server.polls, now().status]).toEqual([40, 'processing']);
  await jest.advanceTimersByTimeAsync(1);
  expect(now().error).toBe('hors_delai');

  server.status = { body: { status: 'COMPLETED', stickerId: 's1' } };
  expect(reprendre()).toBe(true);
  await jest.advanceTimersByTimeAsync(3100);
  expect(now()).toMatchObject({ status: 'completed', error: null, result: { stickerId: 's1', visualUrl: '' } });
});

test("without a socket it polls at once, and a failed second upload can't resume the first conversion", async () => {
  const { submit, reprendre, now, server } = start();
  socketService._socket = undefined;
  server.status = { body: { status: 'FAILED' } };
  await submit(REQUEST);
  await jest.advanceTimersByTimeAsync(3100);
  expect(now().error).toBe('conversion');
  server.upload = { status: 413 };
  await submit(REQUEST);
  expect([reprendre(), now().error]).toEqual([false, 'trop_lourde']);
});

test('an answer that names no conversion is a failure', async () => {
  const { submit, now, server } = start();
  server.upload = { body: {} };
  await submit(REQUEST);
  expect(now().error).toBe('conversion');
});

test('an upload whose answer was lost is looked for, also before it is sent again', async () => {
  const { submit, now, server, find } = start();
  server.upload = { status: 502 };
  await submit(REQUEST);
  expect([now().status, server.uploads]).toEqual(['failed', 1]);
  const result = { stickerId: 's1', visualUrl: '', name: 'But' };
  find.mockResolvedValue(result);
  await submit(REQUEST);
  expect([now(), server.uploads]).toMatchObject([{ status: 'completed', result }, 1]);
  await submit({ ...REQUEST });
  expect([now().status, server.uploads]).toEqual(['completed', 2]);
});

test.each([
  ['that has failed on the server, is looked for once', { status: 500 }, 1, 'conversion'],
  ['without an answer, is looked for during half a minute', 'cut', 10, 'reseau'],
] as const)('a sticker whose upload was whole, %s', async (_name, upload, looks, error) => {
  const { submit, now, server, find } = start();
  server.upload = upload;
  void submit(REQUEST);
  await jest.advanceTimersByTimeAsync((looks - 1) * 3000);
  expect([now().error, find.mock.calls.length]).toEqual([error, looks]);
});

test('a server that is silent for good holds the member up no longer', async () => {
  const { submit, now, server, find } = start();
  server.upload = 'cut';
  find.mockReturnValue(new Promise(() => {}));
  void submit(REQUEST);
  await jest.advanceTimersByTimeAsync(30_000);
  expect(now().error).toBe('reseau');
});

test('a phone converts six seconds from the start, sends the files and cleans up', async () => {
  const module = fakeSonic();
  const { submit, now } = start(module);
  await submit(REQUEST);
  expect(module.extraireSon).toHaveBeenCalledWith(expect.objectContaining({ debutMs: 2000, finMs: 8000 }));
  expect(now()).toMatchObject({ status: 'completed', result: { stickerId: 's1', visualUrl: '', name: 'But' } });
  expect(module.nettoyer).toHaveBeenCalledTimes(1);
});

test('a phone that fails, or that nobody waits for, sends nothing and still cleans up', async () => {
  const module = fakeSonic();
  const { submit, abandon, now, server } = start(module);
  module.extraireSon.mockRejectedValueOnce({ code: 'pas_de_son' });
  await submit(REQUEST);
  expect(now().error).toBe('pas_de_son');
  const left = submit(REQUEST);
  abandon();
  await left;
  expect([now().status, server.uploads, module.nettoyer.mock.calls.length]).toEqual(['processing', 0, 2]);
});

test.each([
  [undefined, {}, 'reseau', 'reseau'],
  [500, {}, 'conversion', 'conversion'],
  [415, {}, 'format', 'conversion'],
  [413, {}, 'trop_lourde', 'sticker_trop_lourd'],
  [413, { code: 'sticker_audio_too_large' }, 'trop_lourde', 'son_trop_lourd'],
  [400, { error: 'sticker_file_too_large' }, 'trop_lourde', 'sticker_trop_lourd'],
  [400, { code: 'convert_format_unsupported' }, 'format', 'conversion'],
  [400, { code: 'convert_range_invalid' }, 'conversion', 'conversion'],
  [400, { code: 'validation_failed', error: 'sticker_duration_invalid' }, 'conversion', 'duree_invalide'],
])('%p with %j means %s for a video and %s for a sticker', (status, body, ofVideo, ofSticker) => {
  expect([motifDEnvoi(refused(status, body)), motifDeCreation(refused(status, body))]).toEqual([ofVideo, ofSticker]);
});
