import { calageDeLEntete, pasDeLEntete } from './headerHide';

const HAUTEUR = 100;
const entete = (position: number, fige = false) => ({ position, hauteur: HAUTEUR, seuil: 50, fige });

test('the header goes with the list and stays near its top', () => {
  let suivi = { y: 0, vitesse: 0, instant: 0 };
  let position = 0;
  const places = [40, 60, 90, 400, 370, 370, 20].map((y, index) => {
    const pas = pasDeLEntete(entete(position), suivi, y, index * 16);
    suivi = pas.suivi;
    position = pas.position ?? pas.glissade?.cible ?? position;
    return position;
  });
  expect(places).toEqual([0, -20, -50, -100, -70, -70, 0]);
});

test.each([
  ['resting, mostly hidden, far down', { position: -60, vitesse: 0, y: 300 }, -HAUTEUR],
  ['the same, where it would leave a gap', { position: -60, vitesse: 0, y: 90 }, 0],
  ['hardly hidden, thrown away', { position: -30, vitesse: -45, y: 300 }, -HAUTEUR],
  ['nearly hidden, called back', { position: -70, vitesse: 45, y: 300 }, 0],
  ['at rest already', { position: -HAUTEUR, vitesse: 0, y: 300 }, undefined],
])('let go %s', (_, { position, vitesse, y }, cible) => {
  const { glissade } = calageDeLEntete(entete(position), { y, vitesse, instant: 1000 }, 1016);
  expect(glissade?.cible).toBe(cible);
});

test('a held header comes back with the next scroll and settles nowhere else', () => {
  const suivi = { y: 300, vitesse: 0, instant: 0 };
  expect(pasDeLEntete(entete(-80, true), suivi, 320, 16).glissade?.cible).toBe(0);
  expect(calageDeLEntete(entete(-80, true), suivi, 16)).toEqual({});
});
