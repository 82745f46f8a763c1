import { createPlayer } from './createPlayer';
import { type OpenDevice, PROGRESS_EVERY_MS } from './types';

export { isSounding } from './createPlayer';
export type { AudioPlayer, PlaybackPhase, PlaybackStatus, Track } from './types';

const openDevice: OpenDevice = (address, events) => {
  const audio = new Audio(address);
  let ticks: ReturnType<typeof setInterval> | undefined;
  const report = () => !audio.paused && events.progress(audio.currentTime, audio.duration);
  audio.preload = 'auto';
  audio.onplaying = () => {
    clearInterval(ticks);
    // The element's own `timeupdate` comes only four times a second.
    ticks = setInterval(report, PROGRESS_EVERY_MS);
    report();
  };
  audio.onpause = () => {
    clearInterval(ticks);
    if (!audio.ended) events.paused();
  };
  audio.onended = events.ended;
  audio.onerror = events.failed;
  return {
    // A pause that comes before the first sound rejects the promise too.
    play: () => void audio.play().catch((error: Error) => error.name !== 'AbortError' && events.failed()),
    pause: () => audio.pause(),
    seek: (seconds) => {
      audio.currentTime = seconds;
    },
    setRate: (rate) => {
      audio.defaultPlaybackRate = rate;
      audio.playbackRate = rate;
    },
    setMuted: (muted) => {
      audio.muted = muted;
    },
    release: () => {
      clearInterval(ticks);
      audio.pause();
      audio.removeAttribute('src');
      audio.load();
    },
  };
};

export const player = createPlayer(openDevice);
