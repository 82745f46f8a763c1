import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useSession } from '#/core/session/SessionContext';
import { NotDoneError } from '#/core/write/failures';
import { useWrite, type Write } from '#/core/write/useWrite';
import type { ChatHistory } from './history';
import type { Message } from './message';
import { type ThreadCache, withStored } from './threadCache';
import {
  arrivedAs,
  claimMessage,
  type FileInput,
  isVoice,
  keepUnsentFile,
  leftAfter,
  messageOfFile,
  notePress,
  releaseFile,
  releaseStoredFiles,
  settleUnsureFiles,
  unsureSince,
} from './unsentFiles';

interface Chat {
  threads: ThreadCache;
  history: ChatHistory;
}

interface Upload<Input> {
  send: (chatId: string, file: Input) => Promise<Message>;
  done?: (client: QueryClient, stored: Message) => void;
  refusal?: Write<Message, Input>['refusal'];
}

/** Sends a photo or a recording. After a lost answer the chat is read, and a later try begins with that. */
export function useFileWrite<Input extends FileInput>(
  chatId: string | undefined,
  { threads, history }: Chat,
  { send, done, refusal }: Upload<Input>,
) {
  const client = useQueryClient();
  const memberId = useSession().user?.id ?? '';
  const inCache = () => threads.readAll(client, chatId ?? '');

  return useWrite({
    // In turn also with what left before the member went out of the chat and came back.
    mutationKey: ['file'],
    mutationFn: async (file: Input) => {
      if (!chatId) throw new NotDoneError(new Error('No conversation'));
      const since = () => unsureSince(chatId, file);
      // What became of those without an answer comes first: their messages look alike, and one would pass for the other.
      if (since() < Number.POSITIVE_INFINITY)
        await history.readBack(client, chatId, since).then(
          () => settleUnsureFiles(chatId, file),
          (failure) => {
            if (!arrivedAs(file)) throw new NotDoneError(failure);
          },
        );
      const stored = arrivedAs(file);
      if (stored) return stored;
      notePress(client, threads, chatId, file, memberId);
      return send(chatId, file);
    },
    about: (file) => [chatId, isVoice(file)],
    lookUp: async (file) => {
      // A push may have brought it already, or while the chat was read.
      const read = () => history.readBack(client, chatId ?? '', () => leftAfter(file));
      const stored = messageOfFile(file, inCache()) ?? messageOfFile(file, [...(await read()), ...inCache()]);
      return stored ? { answer: stored } : null;
    },
    onSuccess: (stored, file) => {
      claimMessage(stored);
      threads.writeLive(client, chatId ?? '', (live) => withStored(live, stored));
      releaseFile(file);
      done?.(client, stored);
    },
    onError: (failure, file) => {
      keepUnsentFile(file, failure);
      // Pushed while the chat couldn't be read.
      releaseStoredFiles(chatId ?? '', inCache());
    },
    refusal,
  });
}
