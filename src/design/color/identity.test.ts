/*
 * Pins exact results of the seeded drawings and of the hues derived from them, so a change in the
 * hash, the generator or the order of draws shows up here.
 */
import { identiteDe, saturer } from './identity';
import { teinteDuJoueur } from './materials';

test('a member gets the same drawing everywhere', () => {
  expect(identiteDe('abc')).toEqual({
    ambiance: { cle: 'cuivre', haut: '#AD5C2A', bas: '#371C0D' },
    couverture: { cx: 192, cy: 60, haloX: 0.9, haloY: 0.72 },
    avatar: { cx: 46, cy: 74 },
  });
  expect(identiteDe('')).toEqual(identiteDe('?'));
});

test('saturation is scaled, and nothing changes at 1', () => {
  // The grey of #4350C2 is about 85.4, so blue goes from 194 to 85.4 + 108.6 * 1.3, about 227, or
  // E3.
  expect([saturer('#4350C2', 1.3), saturer('#4350C2', 1)]).toEqual(['#3D4EE3', '#4350C2']);
});

test("a member's hue comes from their picture, then from their drawing, and is never orange or violet", () => {
  expect(teinteDuJoueur('abc', '#00FF80')).toBeCloseTo(150, 0);
  expect(teinteDuJoueur('abc', '#808080')).toBe(teinteDuJoueur('abc'));
  expect(teinteDuJoueur('')).toBe(teinteDuJoueur('joueur'));
  expect([teinteDuJoueur('abc'), teinteDuJoueur('', '#8000FF'), teinteDuJoueur('', '#FF00AA')]).toEqual([15, 230, 335]);
});
