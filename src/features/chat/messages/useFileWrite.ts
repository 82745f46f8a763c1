import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useSession } from '#/core/session/SessionContext';
import { NotDoneError } from '#/core/write/failures';
import { useWrite, type Write } from '#/core/write/useWrite';
import type { ChatHistory } from './history';
import type { Message } from './message';
import { asksTooMuch } from './messageRefusals';
import { type ThreadCache, withStored } from './threadCache';
import { claimMessage, type FileInput, isUnsure, messageOfFile, notePress } from './unsentFiles';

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
  // A push may have brought it already.
  const find = async (file: Input) =>
    messageOfFile(file, threads.readAll(client, chatId ?? '')) ??
    messageOfFile(file, (await history.readPage(client, chatId ?? '')).messages);

  const upload = (id: string, file: Input) =>
    send(id, file).catch((failure) => {
      if (!file.replyToId || !asksTooMuch(failure)) throw failure;
      // Not every server can be told which message a file answers.
      return send(id, { ...file, replyToId: undefined });
    });

  return useWrite({
    mutationFn: async (file: Input) => {
      if (!chatId) throw new NotDoneError(new Error('No conversation'));
      return (isUnsure(file) && (await find(file))) || upload(chatId, file);
    },
    about: () => chatId,
    lookUp: async (file) => {
      const stored = await find(file);
      return stored ? { answer: stored } : null;
    },
    onMutate: (file) => notePress(client, threads, chatId ?? '', file, memberId),
    onSuccess: (stored) => {
      claimMessage(stored);
      threads.writeLive(client, chatId ?? '', (live) => withStored(live, stored));
      done?.(client, stored);
    },
    refusal,
  });
}
