import { decalageDuCurseur, geometrieCurseur } from './geometrieCurseur';

test.each([
  { name: 'three equal shares', piste: 304, nombre: 3, compact: false, gauche: 6, haut: 6, largeur: 96 },
  { name: 'compact', piste: 304, nombre: 3, compact: true, gauche: 3, haut: 3, largeur: 98 },
  { name: 'one option fills the track', piste: 300, nombre: 1, compact: false, gauche: 6, haut: 6, largeur: 288 },
  { name: 'no option', piste: 300, nombre: 0, compact: false, gauche: 6, haut: 6, largeur: 288 },
  { name: 'too narrow', piste: 10, nombre: 3, compact: false, gauche: 6, haut: 6, largeur: 0 },
])('$name', ({ piste, nombre, compact, gauche, haut, largeur }) => {
  expect(geometrieCurseur(piste, nombre, compact)).toEqual({ gauche, haut, largeur, pas: largeur + 2 });
});

test.each([
  { progression: 1.5, reduit: false, decalage: 147 },
  { progression: 1.5, reduit: true, decalage: 196 },
  { progression: 1.4, reduit: true, decalage: 98 },
  { progression: -0.3, reduit: false, decalage: 0 },
  { progression: 2.4, reduit: false, decalage: 196 },
])('at $progression, with less motion: $reduit', ({ progression, reduit, decalage }) => {
  expect(decalageDuCurseur(progression, 2, 98, reduit)).toBe(decalage);
});
