import { QueryClient } from '@tanstack/react-query';
import { purgerEtatsDeSession } from '#/core/session/purge';
import { files } from '#/platform/recorder/fake';
import { estRenvoyable } from './failedMessages';
import { keepUnsentFiles } from './fileOutbox';
import type { Message } from './message';
import { keepUnsentMessages } from './outbox';
import { directThreads, readLiveList, writeLiveList } from './threads';
import { isUnsure, keepUnsentFile, notePress, sendingFile, unsentFiles } from './unsentFiles';

const client = new QueryClient();
const settle = () => new Promise((resolve) => setTimeout(resolve, 20));
const recording = (uri: string) => {
  files.set(uri, 1000);
  return { uri, duration: 3, waveform: [0.5] };
};

test('what was not sent is there after a restart, until its message turns up', async () => {
  let stop = keepUnsentFiles(client, 'me');
  await settle();
  const [refused, onItsWay, lost] = ['refused', 'on its way', 'lost'].map(recording);
  if (!refused || !onItsWay || !lost) throw new Error('No recordings');
  for (const file of [refused, onItsWay, lost]) {
    sendingFile('c1', file);
    notePress(client, directThreads, 'c1', file, 'me');
  }
  keepUnsentFile(refused, { isAxiosError: true, response: { status: 400 } });
  files.delete(lost.uri);
  await settle();

  stop();
  unsentFiles.reset();
  stop = keepUnsentFiles(client, 'me');
  await settle();
  const back = () => unsentFiles.read().map(({ file, isSending }) => [file.uri, isSending, isUnsure(file)]);
  expect(back()).toEqual([
    ['on its way', false, true],
    ['refused', false, false],
  ]);

  const message = { senderId: 'me', type: 'VOICE_MESSAGE', audioDuration: 3, conversationId: 'c1' };
  const push = (id: string, at: number) =>
    writeLiveList(client, 'c1', (live) => [
      ...live,
      { ...message, id, createdAt: new Date(at).toISOString() } as Message,
    ]);
  push('from another phone, much later', Date.now() + 3_600_000);
  expect(back()).toHaveLength(2);
  push('m1', Date.now());
  expect([back(), [...files.keys()]]).toEqual([[['refused', false, false]], ['refused']]);
  stop();
});

test('a message that was on its way when the app ended is offered again', async () => {
  const copy = { id: 'optimistic-1-1', senderId: 'me', content: 'Oui', conversationId: 'c2' };
  const sending: Message = { ...copy, createdAt: new Date().toISOString(), status: 'sending' };
  let stop = keepUnsentMessages(client, 'me');
  await settle();
  writeLiveList(client, 'c2', () => [sending]);
  stop();
  client.clear();
  stop = keepUnsentMessages(client, 'me');
  await settle();
  expect(readLiveList(client, 'c2').map(estRenvoyable)).toEqual([true]);
  stop();
});

test('what was not sent is gone with its member', () => {
  sendingFile('c1', recording('of the last member'));
  purgerEtatsDeSession();
  expect([unsentFiles.read(), [...files.keys()]]).toEqual([[], []]);
});
