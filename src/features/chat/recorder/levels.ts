/** Decibels before anything was heard. */
export const SILENCE_DB = -160;
const QUIETEST_DB = -60;
const WAVEFORM_POINTS = 25;

/** A level in decibels as a share from 0 to 1. */
export function loudness(level: number) {
  'worklet';
  return Math.min(1, Math.max(0, (level - QUIETEST_DB) / -QUIETEST_DB));
}

/** The first sample of each 25th of a recording. */
export const waveformOf = (samples: readonly number[]) =>
  Array.from({ length: samples.length > 0 ? WAVEFORM_POINTS : 0 }, (_, point) => {
    const sample = samples[Math.floor((point * samples.length) / WAVEFORM_POINTS)] ?? 0;
    return Math.round(sample * 100) / 100;
  });

export const METER_HEIGHT = 26;
const SHORTEST_BAR = 6;

/** The bars of the live meter stand in a fixed wave, which grows and shrinks as a whole. */
export const PHASE_OFFSETS = Array.from({ length: 16 }, (_, bar) => 4 * Math.sin(0.8 * bar));

export function barLook(level: number, phaseOffset: number) {
  'worklet';
  const height = Math.max(SHORTEST_BAR, SHORTEST_BAR + (METER_HEIGHT - SHORTEST_BAR) * loudness(level) + phaseOffset);
  return { height, opacity: Math.min(1, 0.6 + (0.4 * height) / METER_HEIGHT) };
}
