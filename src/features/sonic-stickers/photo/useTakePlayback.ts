import { useEffect, useMemo, useSyncExternalStore } from 'react';
import { player } from '#/platform/player';
import type { Take } from './takeRecorder';

/** Lets the member hear a take before keeping it. */
export function useTakePlayback(take: Take | null) {
  const uri = take?.uri ?? '';
  const track = useMemo(() => player.open(uri), [uri]);
  useEffect(() => () => track.release(), [track]);
  const { phase, position } = useSyncExternalStore(track.subscribe, track.status);
  const isPlaying = phase === 'playing' || phase === 'loading';
  return {
    isPlaying,
    /** From 0 to 1; at rest the whole take counts as heard. */
    heard: isPlaying && take?.durationSeconds ? Math.min(1, position / take.durationSeconds) : 1,
    toggle: () => (isPlaying ? track.release() : track.play()),
  };
}
