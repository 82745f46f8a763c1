import { attributsPropres, type Dessin, degradesDe } from './dessin';
import { NOMS_OBJETS_ART, OBJETS_ART } from './objetsArt';

test('two drawings on one screen never share a gradient', () => {
  const a = { d: 'M0 0', fill: 'url(#aGold)', stroke: 'url(#aRed) none', strokeWidth: 2 };
  expect(attributsPropres(a, 'r7')).toEqual({ ...a, fill: 'url(#aGoldr7)', stroke: 'url(#aRedr7) none' });
});

test('a drawing brings the gradients that it names, in its groups too', () => {
  const dessin: Dessin = [
    { t: 'circle', a: { fill: 'url(#aGloss)' } },
    { t: 'g', a: {}, e: [{ t: 'rect', a: { fill: 'url(#aGold)' } }] },
  ];
  expect(degradesDe(dessin).map(({ id }) => id)).toEqual(['aGold', 'aGloss']);
});

test.each(NOMS_OBJETS_ART)('%s is painted with known materials only', (name) => {
  const dessin: Dessin = OBJETS_ART[name]();
  const named = new Set([...JSON.stringify(dessin).matchAll(/url\(#(\w+)\)/g)].map((found) => found[1]));
  expect(new Set(degradesDe(dessin).map(({ id }) => id))).toEqual(named);
});
