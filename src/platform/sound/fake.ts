import type { SoundPlayer } from './types';

export type { ShortSound, SoundPlayer } from './types';

/** The sources that were played, in order. */
export const heard: (number | string)[] = [];

export const sound: SoundPlayer = {
  load: (source) => ({ play: () => void heard.push(source), release: () => {} }),
};
