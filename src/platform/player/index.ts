import { type AudioStatus, createAudioPlayer } from 'expo-audio';
import { appState } from '#/platform/appState';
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
  /** It has been told to play, which a silenced phone ignores. */
  let isQuiet = false;
  /** What was told before the order to play says nothing about it. */
  const isSilenced = () => {
    if (!isQuiet) return false;
    const { isLoaded, timeControlStatus } = audio.currentStatus;
    return isLoaded && timeControlStatus === 'paused';
  };
  const follow = (status: AudioStatus) => {
    if (status.error) events.failed();
    else if (status.didJustFinish) events.ended();
    else if (status.isBuffering || status.playbackState === 'ended') return;
    else if (status.playing) events.progress(status.currentTime, status.duration);
    else if (isSilenced()) events.silenced();
    else events.paused();
  };
  const updates = audio.addListener('playbackStatusUpdate', follow);
  return {
    play: (isAsked) => {
      isWanted = true;
      isQuiet = false;
      allowOnSilencedPhone(isAsked)
        .then(() => {
          if (!isWanted) return;
          audio.play();
          isQuiet = !isAsked;
          if (isSilenced()) events.silenced();
        })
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

appState.subscribe((phase) => {
  if (phase === 'background') player.pauseLoading();
});
