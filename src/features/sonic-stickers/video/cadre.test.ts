import {
  bornerCadre,
  cadreCentre,
  coinSous,
  coinSousLeDoigt,
  deplacerCadre,
  estLeCadreDuServeur,
  rectAffiche,
  rectDuCadre,
  redimensionnerCadre,
  redimensionnerDepuisCoin,
} from './cadre';

const frame = (x: number, y: number, cote: number) => ({ x, y, cote });
const CENTRED = frame(0.21875, 0, 1);
const MIDDLE = frame(0.25, 0.25, 0.5);

test.each([
  [cadreCentre(1920, 1080), CENTRED],
  [cadreCentre(0, 1080), frame(0, 0, 1)],
  [bornerCadre(frame(0.9, 0.5, 0.2), 1920, 1080), frame(0.803125, 0.5, 0.35)],
  [deplacerCadre(CENTRED, 900, 900, 0.5, 1920, 1080), frame(0.4375, 0, 1)],
  [deplacerCadre(CENTRED, 900, 900, 0, 1920, 1080), CENTRED],
  [redimensionnerCadre(CENTRED, 1 / 1.15, 1920, 1080), frame(0.255435, 0.065217, 0.869565)],
  [redimensionnerCadre(frame(0, 0, 0.5), 2, 1000, 1000), frame(0, 0, 1)],
  [redimensionnerDepuisCoin(frame(0, 0, 0.5), 'bd', 100, 50, 0.5, 1000, 1000), frame(0, 0, 0.65)],
  [redimensionnerDepuisCoin(MIDDLE, 'hg', -40, -20, 0.5, 1000, 1000), frame(0.19, 0.19, 0.56)],
  [redimensionnerDepuisCoin(MIDDLE, 'hg', 400, 400, 0.5, 1000, 1000), frame(0.4, 0.4, 0.35)],
  [redimensionnerDepuisCoin(MIDDLE, 'hd', 400, -400, 0.5, 1000, 1000), frame(0.25, 0, 0.75)],
])('the frame stays a square inside the video: case %#', (got, { x, y, cote }) => {
  expect(got).toEqual(frame(expect.closeTo(x, 5), expect.closeTo(y, 5), expect.closeTo(cote, 5)));
});

test('the frame is drawn over the picture, not over its box', () => {
  const square = rectDuCadre(CENTRED, rectAffiche(360, 214, 1920, 1080), 1920, 1080);
  expect(square).toEqual({ gauche: 78.75, haut: 5.75, largeur: 202.5, hauteur: 202.5 });
});

test('a corner reaches further outside the square than inside', () => {
  const square = { gauche: 100, haut: 50, largeur: 80, hauteur: 80 };
  const under = (x: number, y: number) => coinSousLeDoigt(x, y, square);
  expect([under(110, 60), under(118, 68), under(82, 32), under(185, 135)]).toEqual(['hg', null, 'hg', 'bd']);
  expect(coinSous(140, 50, square, 100)).toBe('hd');
});

test("a frame within a thousandth of the centred one is the server's own", () => {
  const frames = [frame(0.2192, 0.0009, 0.9995), frame(0.2198, 0, 1)];
  expect(frames.map((one) => estLeCadreDuServeur(one, 1920, 1080))).toEqual([true, false]);
});
