// Draws the chats' doodle: `npx node tools/wallpaper.ts`. The app tints it, so only its shapes count.
import { mkdirSync, writeFileSync } from 'node:fs';
import { Resvg } from '@resvg/resvg-js';
import { createRandom } from '../sandbox/base/random.ts';

const WIDTH = 400;
const HEIGHT = 860;
const STEP = 40;

/** The letters of the coin, the coin, a bolt, a star and a stroke, each about its own middle. */
const SHAPES = [
  'M-6-7H6L-6 7H6',
  'M-6-7V1a6 6 0 0 0 12 0V-7',
  'M-7-6 0 7 7-6',
  'M-7 0a7 7 0 1 0 14 0a7 7 0 1 0-14 0',
  'M2-9-5 1H0L-2 9 5-1H0Z',
  'M0-8Q1-1 8 0Q1 1 0 8Q-1 1-8 0Q-1-1 0-8Z',
  'M-4 0H4',
];

const { pick } = createRandom(15);
const shapes: string[] = [];
for (let row = 0; row * STEP <= HEIGHT; row++) {
  for (let column = 0; column * STEP <= WIDTH; column++) {
    const x = (column + (row % 2) / 2) * STEP + pick([-5, -2, 0, 2, 5]);
    const y = row * STEP + pick([-6, -3, 0, 3, 6]);
    // Neighbours never wear the same shape.
    const shape = SHAPES[(column * 2 + row * 3 + pick([0, 1])) % SHAPES.length];
    shapes.push(`<path d="${shape}" transform="translate(${x} ${y}) rotate(${pick([-40, -25, -12, 10, 22, 38])})"/>`);
  }
}

const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${WIDTH} ${HEIGHT}"><g fill="none" stroke="#000" opacity=".55" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round">${shapes.join('')}</g></svg>`;
const folder = new URL('../assets/chat/', import.meta.url);
mkdirSync(folder, { recursive: true });
const picture = new Resvg(svg, { fitTo: { mode: 'width', value: 2 * WIDTH } }).render().asPng();
writeFileSync(new URL('chat-wallpaper-emoji.png', folder), picture);
