import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useIsOnline } from '#/core/network/useIsOnline';
import { TirerPourActualiser } from './TirerPourActualiser';
import { usePullToRefresh } from './usePullToRefresh';

interface Source {
  refetch: (options?: { cancelRefetch?: boolean }) => Promise<unknown>;
}

/** The control that reads these again together, and rests once the last has answered or failed. */
export function useRefreshControl(sources: readonly Source[], onStart?: () => void) {
  const pull = usePullToRefresh(() => {
    onStart?.();
    return Promise.allSettled(sources.map(({ refetch }) => refetch()));
  });
  return <TirerPourActualiser {...pull} />;
}

/**
 * For what changes on other screens and phones, and isn't always pushed: a page reads it again when it shows, and when
 * the network is back. Given the day, it reads it again at midnight too.
 */
export function useReadOnReturn({ refetch }: Source, day?: string) {
  const isFocused = useIsFocused();
  const isOnline = useIsOnline();
  // biome-ignore lint/correctness/useExhaustiveDependencies: another day has other contents.
  useEffect(() => {
    if (isFocused && isOnline) void refetch({ cancelRefetch: false });
  }, [isFocused, isOnline, refetch, day]);
}
