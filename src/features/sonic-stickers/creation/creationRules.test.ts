import { cleDuManque, normaliserTags, poidsLisible, raisonDuRefus, visuelTropLourd } from './creationRules';
import { refused } from './testing/refused';

test.each([
  ['Été, ete, ÉTÉ', ['ete'], []],
  [' , ,, 🔥', [], []],
  ['a,b,c,d,e,f,g,a', ['a', 'b', 'c', 'd', 'e'], ['f', 'g']],
  ["Cœur brisé, Straße, ÆSIR, l'été 2024, Łódź", ['coeur-brise', 'strasse', 'aesir', 'l-ete-2024', 'odz'], []],
  [' --Hello World!! ,foot ball;basket', ['hello-world', 'foot-ball-basket'], []],
  [`${'a'.repeat(26)},${'b'.repeat(19)} ccc`, ['a'.repeat(20), 'b'.repeat(19)], []],
])('the tags of %p', (field, tags, ignores) => {
  expect(normaliserTags(field)).toEqual({ tags, ignores });
});

test('a weight blocks only when it is known to be too high, and is written in the unit that fits', () => {
  expect([307_200, 307_201, undefined, Number.NaN].map(visuelTropLourd)).toEqual([false, true, false, false]);
  expect([poidsLisible(512), poidsLisible(1_048_575), poidsLisible(1_572_864, 'fr')]).toEqual([
    { cle: 'sonic.create.poidsKo', n: '1' },
    { cle: 'sonic.create.poidsKo', n: '1024' },
    { cle: 'sonic.create.poidsMo', n: '1,5' },
  ]);
});

test.each([
  [1, { visuel: null }, 'sonic.create.manque.visuel'],
  [2, { son: null }, 'sonic.create.manque.son'],
  [2, { duree: 0.49 }, 'sonic.create.manque.sonTropCourt'],
  [2, {}, null],
  [3, { nom: ' a ' }, 'sonic.create.manque.nom'],
  [3, {}, null],
])('step %i with %j lacks %p', (step, change, key) => {
  expect(cleDuManque(step, { visuel: 'v', son: 's', duree: 0.5, nom: 'ok', ...change })).toBe(key);
});

test.each([
  ['refus.reseau', refused()],
  ['refus.tags', refused(400, { code: 'sticker_tags_invalid', message: 'audio' })],
  ['refus.occupe', refused(503, { code: 'constructor', error: 'sticker_visual_busy' })],
  ['refus.visuelTropLourd', refused(413, { code: 'other' })],
  ['refus.visuelTropLourd', refused(400, { message: ['Le visuel', 'dépasse 300 Ko'] })],
  ['refus.duree', refused(400, { message: "La DURÉE de l'audio" })],
  ['createError', refused(400, { message: 'Le visuel est invalide' })],
  ['createError', refused(500, { message: 'tag' })],
  ['createError', undefined],
])('a failed creation is explained by %s', (key, failure) => {
  expect(raisonDuRefus(failure)).toBe(`sonic.create.${key}`);
});
