// Packs the app's faces from the open Geist family: `npx node tools/fonts.ts`.
// The family has no narrow no-break space, which groups the thousands of every amount; some phones then draw nothing.
import { copyFileSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { compress } from 'woff2-encoder';
import * as sfnt from './sfnt.ts';

const FACES = [
  '400Regular',
  '500Medium',
  '600SemiBold',
  '700Bold',
  '800ExtraBold',
  '400Regular_Italic',
  '500Medium_Italic',
];
const NARROW_SPACE = 0.2; // em
const SPACES = [0x202f, 0x2009]; // narrow no-break, thin
const SAME_AS = new Map([
  [0x2011, 0x2d], // no-break hyphen
  [0xa0, 0x20],
]);
const NEEDED = [0xa0, 0x2011, 0x202f, 0x20ac, 0x2192, 0x2212];

/** Left to the phone's own fonts: Cyrillic, figures in circles, and smileys, which shall come in colour. */
const dropped = (code: number) =>
  (code >= 0x400 && code < 0x530) || (code >= 0x2460 && code < 0x2500) || (code >= 0x2639 && code < 0x27c0);

function pack(font: Buffer): Buffer {
  const tables = sfnt.readTables(font);
  const characters = sfnt.readCharacters(sfnt.table(tables, 'cmap'));
  const outlines = sfnt.readOutlines(tables);
  const units = sfnt.table(tables, 'head').readUInt16BE(18);

  // Glyphs keep their numbers, which kerning and figure tables use; those without a character only lose their outline.
  const unused = new Set<number>();
  for (const [code, glyph] of characters) if (dropped(code)) unused.add(glyph);
  for (const [code] of [...characters]) if (dropped(code)) characters.delete(code);
  for (const glyph of characters.values()) unused.delete(glyph);
  const keep = (glyph: number) => {
    unused.delete(glyph);
    sfnt.partsOf(outlines[glyph] ?? Buffer.alloc(0)).forEach(keep);
  };
  outlines.forEach((_, glyph) => {
    if (!unused.has(glyph)) keep(glyph);
  });

  const space = outlines.length;
  sfnt.writeOutlines(tables, [
    ...outlines.map((outline, glyph) => (unused.has(glyph) ? Buffer.alloc(0) : outline)),
    Buffer.alloc(0),
  ]);
  const hhea = sfnt.table(tables, 'hhea');
  if (hhea.readUInt16BE(34) !== space) throw new Error('The face shares widths between glyphs');
  hhea.writeUInt16BE(space + 1, 34);
  tables.set('hmtx', Buffer.concat([sfnt.table(tables, 'hmtx'), sfnt.bigEndian([NARROW_SPACE * units, 0])]));

  for (const code of SPACES) characters.set(code, space);
  for (const [code, like] of SAME_AS) characters.set(code, characters.get(code) ?? characters.get(like) ?? 0);
  for (const code of NEEDED) if (!characters.get(code)) throw new Error(`No glyph for U+${code.toString(16)}`);
  tables.set('cmap', sfnt.writeCharacters(characters));

  // Format 3: no glyph names, which nothing in the app reads.
  const post = Buffer.from(sfnt.table(tables, 'post').subarray(0, 32));
  post.writeUInt32BE(0x00030000, 0);
  tables.set('post', post);
  return sfnt.writeFont(tables);
}

const source = new URL('../node_modules/@expo-google-fonts/geist/', import.meta.url);
const target = new URL('../assets/fonts/', import.meta.url);
/** The same faces for browsers, packed smaller. */
const forBrowsers = new URL('../public/fonts/', import.meta.url);
mkdirSync(forBrowsers, { recursive: true });
for (const face of FACES) {
  const packed = pack(readFileSync(new URL(`${face}/Geist_${face}.ttf`, source)));
  writeFileSync(new URL(`Geist_${face}.ttf`, target), packed);
  writeFileSync(new URL(`Geist_${face}.woff2`, forBrowsers), await compress(packed));
  console.log(`Geist_${face}.ttf ${packed.length} bytes`);
}
for (const folder of [target, forBrowsers]) copyFileSync(new URL('LICENSE_FONT', source), new URL('OFL.txt', folder));
