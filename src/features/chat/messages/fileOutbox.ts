import type { QueryClient } from '@tanstack/react-query';
import { fieldsOf, isRow, listOf, numberOf, textOf } from '#/core/api/servedRows';
import { cleDeBrouillon, ecrireBrouillon, lireBrouillon } from '#/core/messages/drafts';
import type { MessagePage } from '#/core/messages/message';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { recorder } from '#/platform/recorder';
import type { Message } from './message';
import { isLiveList } from './outbox';
import { bringBackUnsent, releaseStoredFiles, type UnsentRecord, unsentFiles, unsentRecords } from './unsentFiles';

function isRecord(row: unknown): row is UnsentRecord {
  const { chatId, file, press } = fieldsOf(row);
  const { uri, duration, waveform } = fieldsOf(file);
  const isVoice = duration === undefined || (numberOf(duration) !== undefined && Array.isArray(waveform));
  return Boolean(textOf(chatId) && textOf(uri)) && isVoice && (press === undefined || isRow(press));
}

/** The system may have emptied the cache in which the files lie. */
async function readKept(key: string) {
  try {
    const records = listOf(JSON.parse((await lireBrouillon(key)) ?? '[]')).filter(isRecord);
    const sizes = await Promise.all(records.map(({ file }) => recorder.fileSize(file.uri).catch(() => null)));
    return records.filter((_record, place) => sizes[place]);
  } catch {
    return [];
  }
}

/**
 * Photos and recordings that haven't been sent outlive the app, as texts do. One whose answer was lost goes once its
 * message is pushed. Answers how to stop.
 */
export function keepUnsentFiles(client: QueryClient, memberId: string) {
  const key = cleDeBrouillon('unsentFiles', memberId);
  const session = generationDeSession();
  const stops: (() => void)[] = [];
  let isOver = false;
  let saving: ReturnType<typeof setTimeout> | undefined;

  function save() {
    const records = unsentRecords();
    if (sessionToujours(session)) ecrireBrouillon(key, records.length > 0 ? JSON.stringify(records) : '');
  }

  void readKept(key).then((records) => {
    if (isOver || !sessionToujours(session)) return;
    bringBackUnsent(records);
    save();
    const stopHearing = client.getQueryCache().subscribe(({ type, query }) => {
      if (type !== 'updated' || unsentFiles.read().length === 0 || !isLiveList(query.queryKey)) return;
      const live = query.state.data as MessagePage<Message> | undefined;
      releaseStoredFiles(String(query.queryKey[1]), live?.messages ?? []);
    });
    // A moment later: what a file is recognised by is noted as its upload begins.
    const saveSoon = () => {
      clearTimeout(saving);
      saving = setTimeout(save);
    };
    stops.push(unsentFiles.subscribe(saveSoon), stopHearing);
  });

  return () => {
    isOver = true;
    clearTimeout(saving);
    for (const stop of stops) stop();
  };
}
