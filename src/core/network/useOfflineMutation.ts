import { type MutationFunction, type UseMutationOptions, useMutation } from '@tanstack/react-query';
import { OfflineError } from './offlineError';
import { useIsOnline } from './useIsOnline';

interface OfflineGuard<Data, Variables> {
  mutationFn: MutationFunction<Data, Variables>;
  requiresNetwork?: boolean;
  offlineMessage?: string;
}

/** A mutation that can say beforehand that it needs the network. */
export function useOfflineMutation<Data = unknown, Failure = Error, Variables = void, Context = unknown>({
  requiresNetwork = false,
  offlineMessage,
  mutationFn,
  ...options
}: UseMutationOptions<Data, Failure, Variables, Context> & OfflineGuard<Data, Variables>) {
  const isOnline = useIsOnline();
  const isBlockedByNetwork = requiresNetwork && !isOnline;
  const mutation = useMutation<Data, Failure, Variables, Context>({
    ...options,
    mutationFn: async (variables, context) => {
      if (isBlockedByNetwork) throw new OfflineError(offlineMessage);
      return mutationFn(variables, context);
    },
  });
  return { ...mutation, isOnline, isBlockedByNetwork };
}
