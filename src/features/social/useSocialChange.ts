import { type QueryClient, type QueryKey, useMutation, useQueryClient } from '@tanstack/react-query';
import { answerOf } from '#/core/api/apiErrors';
import { textOf } from '#/core/api/servedRows';
import { invalidate } from '#/core/cache/invalidate';
import { generationDeSession, sessionToujours } from '#/core/session/generation';

export const ALREADY_DONE = ['déjà', 'already', 'Already'];

interface Options<Variables, Answer> {
  /** Writes a success into what is cached. */
  writes?: (client: QueryClient, variables: Variables) => void;
  /** What a success makes out of date. */
  refreshes?: (variables: Variables, answer: Answer) => QueryKey[];
  /** Words of a refusal by which what is shown turns out to be old, and what to fetch again then. */
  outdated?: { words: readonly string[]; refreshes: QueryKey[] };
}

/** Sends one change of the member's relations. The caller hears of every failure. */
export function useSocialChange<Variables, Answer>(
  send: (variables: Variables) => Promise<Answer>,
  { writes, refreshes, outdated }: Options<Variables, Answer> = {},
) {
  const client = useQueryClient();
  return useMutation({
    mutationFn: (variables: Variables) => send(variables),
    onMutate: generationDeSession,
    onSuccess: (answer, variables, session) => {
      if (sessionToujours(session)) writes?.(client, variables);
      if (refreshes) invalidate(client, ...refreshes(variables, answer));
    },
    onError: (failure) => {
      const message = textOf(answerOf(failure)?.data?.message) ?? '';
      if (outdated?.words.some((word) => message.includes(word))) invalidate(client, ...outdated.refreshes);
    },
  });
}
