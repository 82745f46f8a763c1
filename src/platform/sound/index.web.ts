import type { SoundPlayer } from './types';

export type { ShortSound, SoundPlayer } from './types';

let shared: AudioContext | undefined;

/** Ten clicks a second through media elements cost a slow phone its frames: short sounds are played from memory. */
function output() {
  shared ??= new AudioContext({ latencyHint: 'interactive' });
  return shared;
}

async function read(source: string) {
  const file = await fetch(source);
  return output().decodeAudioData(await file.arrayBuffer());
}

export const sound: SoundPlayer = {
  load: (source, { volume = 1 } = {}) => {
    const audio = output();
    const gain = new GainNode(audio, { gain: volume });
    gain.connect(audio.destination);
    const wave = read(String(source));
    wave.catch(() => {});
    let playing: AudioBufferSourceNode | undefined;
    const start = (buffer: AudioBuffer) => {
      playing?.stop();
      playing = new AudioBufferSourceNode(audio, { buffer });
      playing.connect(gain);
      playing.start();
    };
    return {
      play: () => {
        // Browsers keep it silent until the first touch of the page.
        if (audio.state === 'suspended') audio.resume().catch(() => {});
        wave.then(start).catch(() => {});
      },
      release: () => gain.disconnect(),
    };
  },
};
