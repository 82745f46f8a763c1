import { bornerElastique, elastique, projeterElan } from './elan';
import { inverserElastique, penteBornee, penteElastique, reprendreElastique, ressortDeLacher } from './lacher';
import { elanVertical, franchitAuLacher, seuilDeFermeture, traineDeFeuille } from './lacherDuGeste';

const INFINI = Number.POSITIVE_INFINITY;

test.each([
  ['a flick runs on', projeterElan(1000), 499],
  ['less far where only the closing is decided', projeterElan(1000, 0.994), 165.67],
  ['and backwards', projeterElan(-1000), -499],
  ['a pull past the end gives way', elastique(100, 24), 16.71],
  ['in both directions', elastique(-100, 24), -16.71],
  ['never as far as its dimension', elastique(1000, 100), 84.62],
  ['a band without length shows nothing', elastique(50, -5), 0],
  ['inside its bounds a position stays', bornerElastique(7, 0, 10, 24), 7],
  ['past the upper bound it gives way', bornerElastique(110, 0, 10, 24), 26.71],
  ['the pull behind what shows', inverserElastique(50, 100), 181.82],
  ['comes back whole', inverserElastique(elastique(-100, 24), 24), -100],
  ['and stays finite at the very end', inverserElastique(24, 24), (999 * 24) / 0.55],
  ['no band, no pull', inverserElastique(5, 0) + inverserElastique(5, 10, 0), 0],
  ['at rest the surface moves at half the finger', penteElastique(0, 24), 0.55],
  ['slower further out', penteElastique(12, 24), 0.1375],
  ['and not at all at the end', penteElastique(30, 24), 0],
  ['free inside the bounds', penteBornee(5, 0, 10, 24), 1],
  ['slowed below them', penteBornee(-12, 0, 10, 24), 0.1375],
  ['caught in its band above', reprendreElastique(traineDeFeuille(-80), 0, INFINI, 24), -80],
  ['a sheet follows downwards', traineDeFeuille(50), 50],
  ['and resists upwards', traineDeFeuille(-1000), -23],
  ['a tall surface closes at its distance', seuilDeFermeture(400, 60), 60],
  ['a short one at half its height', seuilDeFermeture(100, 60), 50],
  ['one not measured yet at its distance', seuilDeFermeture(-10, 60), 60],
  ['a tie counts as vertical', elanVertical(300, 300), 300],
  ['a sideways release carries nothing', elanVertical(301, 300), 0],
])('%s', (_, got, expected) => expect(got).toBeCloseTo(expected, 1));

test.each([
  [60, 0, 60, false],
  [61, 0, 60, true],
  [0, 362, 60, false],
  [0, 363, 60, true],
  [80, -200, 60, false],
])('pulled by %d at speed %d, threshold %d: closes %s', (tirage, vitesse, seuil, closes) => {
  expect(franchitAuLacher(tirage, vitesse, seuil)).toBe(closes);
});

test.each([
  [80, 0, -500, true],
  [80, 0, 500, false],
  [80, 0, 0, true],
  [0, 0, 100, false],
])('released at %d towards %d with speed %d: stops at its target %s', (depuis, cible, vitesse, overshootClamping) => {
  expect(ressortDeLacher(depuis, cible, vitesse)).toEqual({
    damping: 42,
    stiffness: 440,
    mass: 1,
    velocity: vitesse,
    overshootClamping,
  });
});
