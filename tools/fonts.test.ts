import { readdirSync, readFileSync } from 'node:fs';
import { advance, checksum, readCharacters, readOutlines, readTables, table } from './sfnt';

const faces = readdirSync('assets/fonts').filter((name) => name.endsWith('.ttf'));

test('the seven faces are packed under the names that styles use', () => {
  expect(faces.map((name) => name.replace('.ttf', '')).sort()).toEqual([
    'Geist_400Regular',
    'Geist_400Regular_Italic',
    'Geist_500Medium',
    'Geist_500Medium_Italic',
    'Geist_600SemiBold',
    'Geist_700Bold',
    'Geist_800ExtraBold',
  ]);
});

test.each(faces)('%s parts thousands with an empty glyph of a fifth of an em', (name) => {
  const font = readFileSync(`assets/fonts/${name}`);
  const tables = readTables(font);
  const characters = readCharacters(table(tables, 'cmap'));
  const space = characters.get(0x202f) ?? 0;
  expect(space).toBeGreaterThan(0);
  expect(advance(tables, space)).toBe(0.2);
  expect(readOutlines(tables)[space]).toHaveLength(0);
  // Phones refuse a face whose sum is wrong.
  expect(checksum(font)).toBe(0xb1b0afba);
});
