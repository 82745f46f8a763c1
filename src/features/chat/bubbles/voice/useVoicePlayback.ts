import { useEffect, useState, useSyncExternalStore } from 'react';
import { type PlaybackPhase, player, type Track } from '#/platform/player';

const NO_NEWS = () => () => {};

/** The playback of one voice message. It has no track before the first touch, and none again in a recycled row. */
export function useVoicePlayback(audioUrl: string, servedDuration: number, recycleKey: string) {
  const identity = `${recycleKey} ${audioUrl}`;
  const [opened, setOpened] = useState<{ identity: string; track: Track } | null>(null);
  if (opened && opened.identity !== identity) setOpened(null);
  const track = opened?.track;
  useEffect(() => track?.release, [track]);

  const subscribe = track?.subscribe ?? NO_NEWS;
  const phase = useSyncExternalStore<PlaybackPhase>(subscribe, () => track?.status().phase ?? 'idle');
  // Whole seconds: the bubble draws once a second, while the dot moves on the UI thread.
  const elapsed = useSyncExternalStore(subscribe, () => Math.floor(track?.status().position ?? 0));
  const duration = useSyncExternalStore(subscribe, () => track?.status().duration) ?? (Number(servedDuration) || 0);

  const engage = () => {
    if (track) return track;
    const fresh = player.open(audioUrl);
    setOpened({ identity, track: fresh });
    return fresh;
  };

  return {
    track,
    phase,
    elapsed,
    duration,
    play: () => engage().play(),
    pause: () => track?.pause(),
    seekTo: (fraction: number) => engage().seek(fraction * duration),
  };
}
