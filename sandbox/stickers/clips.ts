import { Resvg } from '@resvg/resvg-js';
import { keepMedium, mediumUrl } from '../base/media.ts';
import { wav } from '../base/wav.ts';
import type { World } from '../base/world.ts';
import { animatedPng } from './animatedPng.ts';
import type { Cartoon } from './cartoons.ts';

const FRAMES = 16;
const HEIGHT = 240;
const RATE = 16_000;
const NOTE_SECONDS = 0.22;

/** Made once for the whole process, and only when somebody fetches it. */
const made = new Map<string, Buffer>();

function offer(world: World, name: string, type: string, make: () => Buffer) {
  keepMedium(world, name, {
    type,
    get body() {
      const body = made.get(name) ?? make();
      made.set(name, body);
      return body;
    },
  });
  return mediumUrl(world, name);
}

/** `width` is in hundredths of the height. */
export type Look = { cartoon: Cartoon; ground: string; width: number };

function frameOf({ cartoon, ground, width }: Look, t: number) {
  const box = `x="${-width / 2}" y="-50" width="${width}" height="100"`;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${-width / 2} -50 ${width} 100"><rect ${box} fill="${ground}"/>
    <circle r="44" fill="#fff" opacity=".12"/>${cartoon.draw(t)}</svg>`;
  return new Resvg(svg, { fitTo: { mode: 'height', value: HEIGHT }, font: { loadSystemFonts: false } })
    .render()
    .asPng();
}

export const stillUrl = (world: World, id: string, look: Look) =>
  offer(world, `${id}-still.png`, 'image/png', () => frameOf(look, 0));

export const animationUrl = (world: World, id: string, look: Look) =>
  offer(world, `${id}.png`, 'image/png', () =>
    animatedPng(
      Array.from({ length: FRAMES }, (_, frame) => frameOf(look, frame / FRAMES)),
      FRAMES,
    ),
  );

export const secondsOf = ({ notes }: Cartoon) => Math.round(100 * notes.length * NOTE_SECONDS) / 100;

/** Plucked notes, one after the other. */
function jingle(cartoon: Cartoon) {
  return Int16Array.from({ length: secondsOf(cartoon) * RATE }, (_, index) => {
    const beat = index / RATE / NOTE_SECONDS;
    const within = beat % 1;
    const phase = 2 * Math.PI * 440 * 2 ** ((cartoon.notes[Math.floor(beat)] ?? 0) / 12) * within * NOTE_SECONDS;
    return 7000 * Math.min(1, 30 * within) * (1 - within) ** 1.5 * (Math.sin(phase) + 0.35 * Math.sin(2 * phase));
  });
}

export const soundUrl = (world: World, id: string, cartoon: Cartoon) =>
  offer(world, `${id}.wav`, 'audio/wav', () => wav(jingle(cartoon), RATE));
