import { type QueryClient, useMutation, useQueryClient } from '@tanstack/react-query';

/** An action in one chat. It is tried at once, offline too: what waited unseen would be lost with the app. */
export function useChatMutation<Input, Answer>(
  conversationId: string | undefined,
  act: (client: QueryClient, conversationId: string, input: Input) => Promise<Answer>,
) {
  const client = useQueryClient();
  return useMutation({
    networkMode: 'always',
    mutationFn: (input: Input) =>
      conversationId ? act(client, conversationId, input) : Promise.reject(new Error('No conversation')),
  });
}
