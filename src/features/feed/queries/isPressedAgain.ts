import { partialMatchKey, type QueryClient, type QueryKey } from '@tanstack/react-query';

/**
 * Asked from `onSuccess`: whether another press waits for this one, `about` being what the two have in common. The last
 * one shows its outcome once more, since what was read while they were on their way may have brought an earlier one back.
 */
export const isPressedAgain = (client: QueryClient, mutationKey: QueryKey, about: object) =>
  client.isMutating({ mutationKey, predicate: ({ state }) => partialMatchKey([state.variables], [about]) }) > 1;
