// Writes the picker's two emoji tables from `emojibase-data`: `npx node tools/emoji.ts`.
import { mkdirSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { GROUPES_ORDONNES } from '#/ui/pickers/emoji/emojiTable';
import { normaliser } from '#/ui/pickers/emoji/normaliser';

interface Emoji {
  emoji: string;
  label: string;
  tags?: string[];
  group?: number;
  order?: number;
  version: number;
  skins?: { emoji: string; tone: number | number[] }[];
}

/** Their numbers there, in the order of our sections. Group 2 holds bare skin tones and hair. */
const GROUPS = [0, 1, 3, 4, 5, 6, 7, 8, 9];
/** Newer ones are empty boxes on many phones. */
const NEWEST = 15;

const require = createRequire(import.meta.url);
const folder = new URL('../assets/emoji/', import.meta.url);
mkdirSync(folder, { recursive: true });

/** The data ask every glyph to be a picture, also those that are one anyway; keyboards and reactions don't. */
const asTyped = (glyph: string) => glyph.replace(/^(\p{Emoji_Presentation})\uFE0F$/u, '$1');

function entryOf({ emoji, label, tags = [], skins = [] }: Emoji) {
  const keywords = new Set(normaliser([label, ...tags].join(' ')).split(' '));
  const toned = skins.filter(({ tone }) => typeof tone === 'number').map((skin) => skin.emoji);
  return [asTyped(emoji), label, [...keywords].join(' '), ...(toned.length === 5 ? [toned] : [])];
}

for (const language of ['fr', 'en']) {
  const all: Emoji[] = require(`emojibase-data/${language}/data.json`);
  const groupes = GROUPES_ORDONNES.map((id, place) => ({
    id,
    emojis: all
      .filter(({ group, version }) => group === GROUPS[place] && version <= NEWEST)
      .sort((a, b) => (a.order ?? 0) - (b.order ?? 0))
      .map(entryOf),
  }));
  writeFileSync(new URL(`${language}.json`, folder), `${JSON.stringify({ groupes })}\n`);
  console.log(`${language}.json: ${groupes.flatMap(({ emojis }) => emojis).length} emojis`);
}
