import { perWorld } from '../base/feature.ts';
import { keepMedium } from '../base/media.ts';
import { wav } from '../base/wav.ts';

const RATE = 8000;
const SECONDS = 7;
const WAVEFORM = Array.from({ length: 25 }, (_, at) => Math.round(20 + 75 * Math.abs(Math.sin(at * 1.7))) / 100);

/** A WAV file of somebody humming, as loud as its waveform says. */
function hum() {
  const samples = Int16Array.from({ length: RATE * SECONDS }, (_, at) => {
    const syllable = (at / (RATE * SECONDS)) * WAVEFORM.length;
    const level = WAVEFORM[Math.floor(syllable)] ?? 0;
    const tone = Math.sin((2 * Math.PI * (160 + 90 * level) * at) / RATE);
    return 12_000 * level * Math.sin(Math.PI * (syllable % 1)) * tone;
  });
  return wav(samples, RATE);
}

let sound: Buffer | undefined;

/** The sound of the voice messages that were there before the sandbox started. */
export const hummedVoice = perWorld((world) => {
  sound ??= hum();
  const medium = 'message-vocal.wav';
  keepMedium(world, medium, { type: 'audio/wav', body: sound });
  return { medium, duration: SECONDS, waveform: WAVEFORM };
});
