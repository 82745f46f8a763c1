import { SOMBRE_V2 as set } from '#/design/tokens/colorSets';
import { couleursDuBouton, margeTactile } from './buttonLook';

const rouge = { fond: '#D64550', encre: '#FFFFFF' };
const vert = { fond: '#22C58F', encre: '#FFFFFF' };

test.each([
  { name: 'main action', look: { variante: 'principal', inactif: false }, fond: set.vert, encre: set.surVert },
  { name: 'at rest', look: { variante: 'principal', inactif: true }, fond: set.secondaire, encre: set.desactive },
  { name: 'text alone', look: { variante: 'texte', inactif: false }, fond: undefined, encre: set.texte },
  { name: 'text at rest', look: { variante: 'texte', inactif: true }, fond: undefined, encre: set.desactive },
  { name: 'own fill', look: { variante: 'neutre', inactif: false, aplat: rouge }, ...rouge },
  {
    name: 'own fill at rest',
    look: { variante: 'neutre', inactif: true, aplat: rouge },
    fond: set.secondaire,
    encre: set.desactive,
  },
  {
    name: 'own fill near green',
    look: { variante: 'encre', inactif: false, aplat: vert },
    fond: set.encre,
    encre: set.surEncre,
  },
] as const)('$name', ({ look, fond, encre }) => {
  expect(couleursDuBouton(look, set)).toMatchObject({ fond, encre });
});

test('a low button is as easy to touch as a high one', () => {
  expect(margeTactile(36)).toEqual({ top: 6, bottom: 6 });
  expect(margeTactile(56)).toBeUndefined();
});
