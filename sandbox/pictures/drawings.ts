import { readFileSync } from 'node:fs';
import { createRandom } from '../base/random.ts';
import { findUpload } from './uploads.ts';

export type Drawing = { content: string; width: number; height: number };

const FRAMINGS: Record<string, string> = {
  miroir: 'translate(1200 0) scale(-1 1)',
  pres: 'translate(-330 -170) scale(1.4)',
};

/** One of the scenes, whole, mirrored or closer. */
function scene(name: string): Drawing | undefined {
  const [, file, framing = ''] = name.match(/^([a-z]+(?:-[a-z]+)+?)(?:-(miroir|pres))?$/) ?? [];
  if (!file) return;
  try {
    const svg = readFileSync(new URL(`./scenes/${file}.svg`, import.meta.url), 'utf8');
    // A shape with an opacity of its own is a layer, and one far outside the frame ends the drawing library's process.
    const inner = svg
      .replace(/^<svg[^>]*>|<\/svg>\s*$/g, '')
      .replace(/ opacity="([^"]*)"/g, ' fill-opacity="$1" stroke-opacity="$1"');
    const content = framing ? `<g transform="${FRAMINGS[framing]}">${inner}</g>` : inner;
    return { content, width: 1200, height: 675 };
  } catch {
    return;
  }
}

const seedOf = (name: string) => Array.from(name).reduce((sum, letter) => sum * 31 + letter.charCodeAt(0), 7);

const SKINS = ['#F2C9A5', '#D99B6C', '#A86B42', '#7A4A2C', '#EBB98F', '#5C3822'];
const HAIRS = ['#1E1712', '#3B2417', '#6B3E1F', '#B9793A', '#15120F', '#8C2F1B'];
const GROUNDS = ['#F4B860', '#7FB7BE', '#E07A5F', '#81B29A', '#9A8CD6', '#F2A7B5', '#5E86C9', '#C9CBA3'];
const HAIRCUTS = [
  '<path d="M128 196c-10-92 40-126 74-126s82 32 72 126c-12-42-32-60-72-60s-62 20-74 60Z"/>',
  '<path d="M112 330c-20-170 20-264 88-264s108 94 88 264l-40-10c14-80 6-150-48-156s-66 76-48 156Z"/>',
  '<circle cx="200" cy="138" r="92"/><circle cx="126" cy="176" r="40"/><circle cx="274" cy="176" r="40"/>',
  '<path d="M126 190c-4-84 34-116 78-116 30 0 74 20 70 112-18-34-40-50-64-48-34 2-60 6-84 52Z"/><circle cx="204" cy="62" r="34"/>',
];

/** A face for the few members who put up a photo. */
function portrait(name: string): Drawing {
  const { pick } = createRandom(seedOf(name));
  const [ground, skin, hair, cut, shirt] = [GROUNDS, SKINS, HAIRS, HAIRCUTS, GROUNDS].map((list) => pick(list));
  const behind = cut === HAIRCUTS[1] || cut === HAIRCUTS[2];
  const hairdo = `<g fill="${hair}">${cut}</g>`;
  const content = `<rect width="400" height="400" fill="${ground}"/><circle cx="320" cy="70" r="150" fill="#fff" opacity=".14"/>
    ${behind ? hairdo : ''}
    <path d="M60 400c6-76 62-104 140-104s134 28 140 104Z" fill="${shirt}"/><path d="M60 400c6-76 62-104 140-104s134 28 140 104Z" fill="#000" opacity=".18"/>
    <path d="M170 250h60v56c0 22-60 22-60 0Z" fill="${skin}"/><path d="M170 268c20 18 40 18 60 0v16c-20 16-40 16-60 0Z" fill="#000" opacity=".14"/>
    <ellipse cx="200" cy="200" rx="66" ry="80" fill="${skin}"/>
    ${behind ? `<path d="M136 186c8-54 30-72 64-72s56 18 64 72c-26-18-40-34-46-44-18 22-50 36-82 44Z" fill="${hair}"/>` : hairdo}
    <g fill="#1B1512"><circle cx="176" cy="206" r="6.5"/><circle cx="224" cy="206" r="6.5"/></g>
    <path d="M178 238q22 20 44 0" fill="none" stroke="#1B1512" stroke-width="5" stroke-linecap="round"/>`;
  return { content, width: 400, height: 400 };
}

const COLOURS = ['#1F6FB2', '#C8372D', '#1E8A5A', '#E0A526', '#6B3FA0', '#12343B', '#D9622B', '#2AA6A1'];
const SHIELD = 'M20 16h160v92c0 48-36 74-80 90-44-16-80-42-80-90Z';
const CHARGES = [
  '<path d="M70 10h60v190H70Z"/>',
  '<path d="M0 70h200v54H0Z"/>',
  '<path d="M-10 150 150-10h66L24 182Z"/>',
  '<path d="M100 10h100v190H100Z"/>',
];

/** The crest of a club that exists nowhere; transparent around the shield. */
function crest(name: string): Drawing {
  const { pick } = createRandom(seedOf(name));
  const field = name === 'match-nul' ? '#8A929C' : pick(COLOURS);
  const charge = name === 'match-nul' ? '#C4CAD1' : pick(COLOURS.filter((colour) => colour !== field));
  const content = `<clipPath id="s"><path d="${SHIELD}"/></clipPath><g clip-path="url(#s)"><rect width="200" height="200" fill="${field}"/>
    <g fill="${charge}">${pick(CHARGES)}</g></g><path d="${SHIELD}" fill="none" stroke="#fff" stroke-width="10"/>`;
  return { content, width: 200, height: 200 };
}

const EMBLEMS: Record<string, (colour: string) => string> = {
  ring: (
    colour,
  ) => `<circle cx="100" cy="100" r="100" fill="${colour}"/><circle cx="100" cy="100" r="86" fill="#16181B"/>
    <g fill="#8A929C"><circle cx="100" cy="80" r="28"/><path d="M48 156c8-48 96-48 104 0-28 28-76 28-104 0Z"/></g>`,
  star: (
    colour,
  ) => `<circle cx="100" cy="100" r="100" fill="${colour}"/><circle cx="100" cy="100" r="82" fill="none" stroke="#fff" stroke-opacity=".35" stroke-width="4"/>
    <path d="m100 44 17 36 39 5-29 27 8 39-35-19-35 19 8-39-29-27 39-5Z" fill="#fff" stroke="#fff" stroke-width="6" stroke-linejoin="round"/>`,
};

/** A frame or a badge of the shop, named by its shape and its colour. */
function emblem(name: string): Drawing | undefined {
  const [, shape = '', colour] = name.match(/^(ring|star)-([\dA-F]{6})$/) ?? [];
  const content = EMBLEMS[shape]?.(`#${colour}`);
  return content ? { content, width: 200, height: 200 } : undefined;
}

/** The drawing behind a picture's public path, such as « scenes/football-stade-miroir ». */
export function findDrawing(path: string): Drawing | undefined {
  const [, kind, name = ''] = path.match(/^(scenes|portraits|crests|emblems|uploads)\/([\w-]+)(?:\.\w+)?$/) ?? [];
  if (kind === 'scenes') return scene(name);
  if (kind === 'portraits') return portrait(name);
  if (kind === 'crests') return crest(name);
  if (kind === 'emblems') return emblem(name);
  if (kind === 'uploads') return findUpload(name);
}
