import { type QueryClient, useQueryClient } from '@tanstack/react-query';

/**
 * Sends messages that have a copy of their own in the thread. The copy tells what becomes of each, and every press is
 * a message: what is done to messages is a `useWrite`.
 */
export function useChatMutation<Input, Answer>(
  chatId: string | undefined,
  send: (client: QueryClient, chatId: string, input: Input) => Promise<Answer>,
) {
  const client = useQueryClient();
  const mutateAsync = (input: Input) =>
    chatId ? send(client, chatId, input) : Promise.reject(new Error('No conversation'));
  return { mutateAsync, mutate: (input: Input) => void mutateAsync(input).catch(() => {}) };
}
