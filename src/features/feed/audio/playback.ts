import { createStore } from '#/core/createStore';
import { formatDuration } from '#/core/format/durations';
import { isSounding, player } from '#/platform/player';

/** What a player writes out. It changes once a second at the most; the thumb follows `progress`. */
export interface PlaybackView {
  playing: boolean;
  failed: boolean;
  second: number;
  /** Under the finger, while one is on the track. */
  scrubSecond: number | null;
}

export const AT_REST: PlaybackView = { playing: false, failed: false, second: 0, scrubSecond: null };

export const formatTime = (seconds: number) =>
  formatDuration(Number.isFinite(seconds) && seconds > 0 ? Math.floor(seconds) : 0);

const clamp = (value: number, most: number) => Math.min(most, Math.max(0, value));

/** One recording that the member has touched. `duration` is in seconds; without one it plays but can't be sought. */
export function createPlayback(audioUrl: string, duration: number) {
  const track = player.open(audioUrl);
  const view = createStore(AT_REST);
  const progress = createStore(0);
  const seekable = duration > 0;
  let scrubbing = false;
  let scrolledOut = false;

  function show(changes: Partial<PlaybackView>) {
    const shown = view.read();
    const differs = Object.entries(changes).some(([field, value]) => shown[field as keyof PlaybackView] !== value);
    if (differs) view.set({ ...shown, ...changes });
  }

  track.subscribe((status) => {
    show({ playing: isSounding(status), failed: status.phase === 'failed', second: Math.floor(status.position) });
    if (seekable && !scrubbing) progress.set(clamp(status.position / duration, 1));
  });

  return {
    view,
    progress,
    setRate: track.setRate,
    release: track.release,

    toggle() {
      scrolledOut = false;
      if (isSounding(track.status())) return track.pause();
      if (progress.read() >= 1) track.seek(0);
      track.play();
    },

    pause() {
      scrolledOut = false;
      track.pause();
    },

    leaveScreen() {
      if (!isSounding(track.status())) return;
      scrolledOut = true;
      track.pause();
    },

    /** Goes on, if it was scrolling that stopped it. */
    comeBack() {
      if (!scrolledOut) return;
      scrolledOut = false;
      track.play();
    },

    updateScrubTime(share: number) {
      scrubbing = true;
      if (seekable) show({ scrubSecond: Math.floor(share * duration) });
    },

    commitScrub(share: number) {
      scrubbing = false;
      progress.set(share);
      if (seekable) track.seek(share * duration);
      show({ scrubSecond: null });
    },

    step(seconds: number) {
      if (seekable) track.seek(clamp(progress.read() * duration + seconds, duration));
    },
  };
}

export type Playback = ReturnType<typeof createPlayback>;
