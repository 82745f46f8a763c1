import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import { changeMode } from './owner';
import type { SoundPlayer } from './types';

export type { ShortSound, SoundPlayer } from './types';

export const sound: SoundPlayer = {
  load: (source, { volume = 1 } = {}) => {
    const player = createAudioPlayer(source);
    player.volume = volume;
    return {
      play: () => {
        player
          .seekTo(0)
          .then(() => player.play())
          .catch(() => {});
      },
      release: () => player.remove(),
    };
  },
  setSession: ({ playsInSilentMode, mixesWithOthers }) =>
    changeMode(() =>
      setAudioModeAsync({ playsInSilentMode, interruptionMode: mixesWithOthers ? 'mixWithOthers' : 'doNotMix' }),
    ),
};
