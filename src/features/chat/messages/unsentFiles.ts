import type { QueryClient } from '@tanstack/react-query';
import { createStore } from '#/core/createStore';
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

interface Unsent {
  chatId: string;
  file: FileInput;
  /** On its way; else it waits above the composer. */
  isSending: boolean;
}

/** Outside the screen: an upload may fail after the member has left the chat. */
export const unsentFiles = createStore<readonly Unsent[]>([]);
/** Those whose answer was lost: the server may have them. */
const unsure = new WeakSet<FileInput>();

export const isUnsure = (file: FileInput) => unsure.has(file);

interface Press {
  senderId: string;
  /** A message that came since the first press and looks like the file is the file. */
  after: number;
}

const presses = new WeakMap<FileInput, Press>();
/** Messages that are known to be of one file are of no other. */
const claimed = new Set<string>();

auFinDeSession(() => {
  for (const { file } of unsentFiles.read()) recorder.deleteFile(file.uri);
  unsentFiles.reset();
  claimed.clear();
});

const timeOf = ({ createdAt }: Message) => Date.parse(createdAt) || 0;

export function notePress(
  client: QueryClient,
  threads: ThreadCache,
  chatId: string,
  file: FileInput,
  senderId: string,
) {
  if (presses.has(file)) return;
  presses.set(file, { senderId, after: threads.timeOfLast(client, chatId) });
}

const looksLike = (file: FileInput, { type, content, audioDuration }: Message) =>
  isVoice(file)
    ? type === 'VOICE_MESSAGE' && audioDuration === Math.round(file.duration)
    : type === 'IMAGE' && (content ?? '') === (file.caption ?? '');

/** The message of a file among those of the server, if it has arrived there. */
export function messageOfFile(file: FileInput, stored: readonly Message[]) {
  const press = presses.get(file);
  return (
    press &&
    stored.find(
      (one) =>
        one.senderId === press.senderId && timeOf(one) > press.after && !claimed.has(one.id) && looksLike(file, one),
    )
  );
}

export const claimMessage = ({ id }: Message) => void claimed.add(id);

const othersThan = (file: FileInput) => unsentFiles.read().filter((one) => one.file !== file);

export const sendingFile = (chatId: string, file: FileInput) =>
  unsentFiles.set([...othersThan(file), { chatId, file, isSending: true }]);

export function keepUnsentFile(chatId: string, file: FileInput, failure: unknown) {
  // Gone with its member: the press ends after the session.
  if (unsentFiles.read().every((one) => one.file !== file)) return;
  if (saysNo(failure)) unsure.delete(file);
  else if (!(failure instanceof OfflineError)) unsure.add(file);
  unsentFiles.set([...othersThan(file), { chatId, file, isSending: false }]);
}

/** Sent or given up. */
export function releaseFile(file: FileInput) {
  unsentFiles.set(othersThan(file));
  recorder.deleteFile(file.uri);
}

/** Files that were held for unsent, and turn out to be among the messages of the server. */
export function releaseStoredFiles(chatId: string, stored: readonly Message[]) {
  for (const { file, isSending } of unsentFiles.read().filter((one) => one.chatId === chatId)) {
    const found = !isSending && isUnsure(file) && messageOfFile(file, stored);
    if (!found) continue;
    claimMessage(found);
    releaseFile(file);
  }
}

/** What a later start of the app has to know. */
export const unsentRecords = () =>
  unsentFiles.read().map(({ chatId, file, isSending }) => ({
    chatId,
    file,
    isUnsure: isSending || isUnsure(file),
    press: presses.get(file),
  }));

export type UnsentRecord = ReturnType<typeof unsentRecords>[number];

/** Nobody waits any more for what was on its way when the app ended. */
export function bringBackUnsent(records: readonly UnsentRecord[]) {
  const known = new Set(unsentFiles.read().map(({ file }) => file.uri));
  const missing = records.filter(({ file }) => !known.has(file.uri));
  for (const { file, isUnsure: mayBeStored, press } of missing) {
    if (mayBeStored) unsure.add(file);
    if (press) presses.set(file, press);
  }
  unsentFiles.set([...missing.map(({ chatId, file }) => ({ chatId, file, isSending: false })), ...unsentFiles.read()]);
}
