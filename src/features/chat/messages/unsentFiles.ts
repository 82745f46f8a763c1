import type { QueryClient } from '@tanstack/react-query';
import { createStore } from '#/core/createStore';
import { isLocalCopy } from '#/core/messages/message';
import { OfflineError } from '#/core/network/offlineError';
import { auFinDeSession } from '#/core/session/purge';
import { saysNo } from '#/core/write/failures';
import { recorder } from '#/platform/recorder';
import type { Message } from './message';
import type { ThreadCache } from './threadCache';

// A photo or a recording has no copy in its thread: it shows once the server has it, and waits above the composer
// when it didn't go out.

export interface VoiceInput {
  uri: string;
  /** In whole seconds. */
  duration: number;
  waveform: number[];
  replyToId?: string | undefined;
}

export interface ImageInput {
  uri: string;
  caption?: string;
  replyToId?: string | undefined;
}

export type FileInput = ImageInput | VoiceInput;

export const isVoice = (file: FileInput): file is VoiceInput => 'duration' in file;

/** Outside the screen: an upload may fail after the member has left the chat. */
export const unsentFiles = createStore<{ chatId: string; file: FileInput }[]>([]);
/** Those whose answer was lost: the server may have them. */
const unsure = new WeakSet<FileInput>();

export const isUnsure = (file: FileInput) => unsure.has(file);

interface Press {
  senderId: string;
  /** What stood in the thread before the first press. What came since and looks like the file is the file. */
  before: ReadonlySet<string>;
}

const presses = new WeakMap<FileInput, Press>();
/** Messages that are known to be of one file are of no other. */
const claimed = new Set<string>();

auFinDeSession(() => {
  unsentFiles.reset();
  claimed.clear();
});

export function notePress(
  client: QueryClient,
  threads: ThreadCache,
  chatId: string,
  file: FileInput,
  senderId: string,
) {
  if (presses.has(file)) return;
  const stored = threads.readAll(client, chatId).filter((one) => !isLocalCopy(one));
  presses.set(file, { senderId, before: new Set(stored.map(({ id }) => id)) });
}

const looksLike = (file: FileInput, { type, content, audioDuration }: Message) =>
  isVoice(file)
    ? type === 'VOICE_MESSAGE' && audioDuration === Math.round(file.duration)
    : type === 'IMAGE' && (content ?? '') === (file.caption ?? '');

/** The message of a file among those of the server, if it has arrived there. */
export function messageOfFile(file: FileInput, newest: readonly Message[]) {
  const press = presses.get(file);
  return newest.find(
    (one) =>
      one.senderId === press?.senderId && !press.before.has(one.id) && !claimed.has(one.id) && looksLike(file, one),
  );
}

export const claimMessage = ({ id }: Message) => void claimed.add(id);

/** Is on its way again, or has no way any more. */
export const takeUnsentFile = (file: FileInput) =>
  unsentFiles.set(unsentFiles.read().filter((one) => one.file !== file));

export function keepUnsentFile(chatId: string, file: FileInput, failure: unknown) {
  if (saysNo(failure)) unsure.delete(file);
  else if (!(failure instanceof OfflineError)) unsure.add(file);
  unsentFiles.set([...unsentFiles.read(), { chatId, file }]);
}

/** Sent or given up. */
export function releaseFile(file: FileInput) {
  takeUnsentFile(file);
  if (isVoice(file)) recorder.deleteFile(file.uri);
}

/** Files that were held for unsent, and turn out to be among the messages of the server. */
export function releaseStoredFiles(chatId: string, newest: readonly Message[]) {
  for (const { file } of unsentFiles.read().filter((one) => one.chatId === chatId && isUnsure(one.file))) {
    const stored = messageOfFile(file, newest);
    if (!stored) continue;
    claimMessage(stored);
    releaseFile(file);
  }
}
