import { createAudioPlayer } from 'expo-audio';
import { sound } from '#/platform/sound';
import { createPlayer } from './createPlayer';
import { type OpenDevice, PROGRESS_EVERY_MS } from './types';

export { isSounding } from './createPlayer';
export type { AudioPlayer, PlaybackPhase, PlaybackStatus, Track } from './types';

/** The app's own sounds keep quiet on a silenced phone, where Android would ignore `play()` without a word. */
const allowOnSilencedPhone = (playsInSilentMode: boolean) =>
  sound.setSession({ playsInSilentMode, mixesWithOthers: true }).catch(() => {});

const openDevice: OpenDevice = (address, events) => {
  const audio = createAudioPlayer({ uri: address }, { updateInterval: PROGRESS_EVERY_MS });
  let isWanted = false;
  const updates = audio.addListener('playbackStatusUpdate', (status) => {
    if (status.error) events.failed();
    else if (status.didJustFinish) events.ended();
    else if (status.isBuffering) return;
    else if (status.playing) events.progress(status.currentTime, status.duration);
    else if (status.playbackState !== 'ended') events.paused();
  });
  return {
    play: () => {
      isWanted = true;
      allowOnSilencedPhone(true)
        .then(() => isWanted && audio.play())
        .catch(events.failed);
    },
    pause: () => {
      isWanted = false;
      audio.pause();
    },
    seek: (seconds) => void audio.seekTo(seconds).catch(() => {}),
    setRate: (rate) => {
      audio.shouldCorrectPitch = true;
      audio.setPlaybackRate(rate);
    },
    setMuted: (muted) => {
      audio.muted = muted;
    },
    release: () => {
      isWanted = false;
      updates.remove();
      audio.pause();
      // `remove` only takes it off the module's list; `release` frees the decoder.
      audio.remove();
      audio.release();
    },
  };
};

export const player = createPlayer(openDevice, () => void allowOnSilencedPhone(false));
