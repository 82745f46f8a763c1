import { typeBadgeIcon } from './ringLook';
import { dispositionDuTiroir, gabaritDuTiroir, geometrieDuTiroir } from './tiroirGeometrie';
import { decision, destinationAuLacher, etatDeDepart, pasDuDoigt, ticReArme } from './tiroirGeste';

const near = (values: number[]) => values.map((value) => expect.closeTo(value));

test.each([
  [360, 54, 143],
  [361, 55, 144],
  [900, 64, 153],
])('a window of %d has avatars of %d in a tray of %d', (largeur, avatar, hauteur) => {
  expect(gabaritDuTiroir(largeur)).toMatchObject({ avatar, hauteur });
});

test.each([
  [{}, { tuiles: 1, debutMini: 0, nbMinis: 1 }],
  [{ masques: 3 }, { tuiles: 2, reste: 3, debutMini: 0, nbMinis: 1 }],
  [{ entrees: 4 }, { tuiles: 5, avecTout: false }],
  [{ entrees: 5 }, { auteurs: 3, avecTout: true, reste: 2 }],
  [
    { entrees: 10, masques: 2, monStatut: true },
    { tuiles: 5, reste: 9, debutMini: 1, nbMinis: 3 },
  ],
  [
    { entrees: 10, peutToutVoir: false },
    { auteurs: 4, avecTout: false },
  ],
  [
    { entrees: 2, monStatut: true },
    { debutMini: 0, nbMinis: 3 },
  ],
  [
    { entrees: 2, largeur: 215 },
    { tuiles: 2, auteurs: 0, reste: 2, debutMini: 0, nbMinis: 1 },
  ],
])('a tray of %j is laid out as %j', (content, plan) => {
  const empty = { largeur: 360, entrees: 0, masques: 0, peutToutVoir: true, monStatut: false };
  expect(dispositionDuTiroir({ ...empty, ...content })).toMatchObject(plan);
});

test('folding turns a row of five into a stack of three beside the title', () => {
  const at = (progress: number) => geometrieDuTiroir(5, 1, 3, progress, progress, progress, gabaritDuTiroir(360));
  expect(at(0).tuiles.map(({ x }) => x)).toEqual([11, 81, 151, 221, 291]);
  expect(at(0).tuiles[2]).toMatchObject({ y: 57, taille: 54, yNom: 119, opaciteNom: 1 });
  const { tuiles, titres } = at(1);
  expect(tuiles.map(({ x }) => x)).toEqual(near([16.66, 16.66, 34.16, 52.16, 52.16]));
  expect(tuiles.map(({ opacite }) => opacite)).toEqual([0, 1, 1, 1, 0]);
  expect(tuiles[2]).toMatchObject({ y: 100, taille: 30, opaciteNom: 0 });
  expect(titres).toMatchObject({ xTitreReplie: expect.closeTo(93.16), yCentreTitreReplie: 115, opaciteTitreOuvert: 0 });
});

test.each([
  [0, [100], 30, 0],
  [90, [320], 138, 0],
  [90, [320, -330], 80, 0],
  [138, [-320], 90, 0],
  [90, [-140], 0, 50],
  [90, [-140, 60], 3, 0],
])('from %d, a finger that moves by %j opens by %d and scrolls by %d', (from, moves, opening, scrolled) => {
  const { ouverture, defilement } = moves.reduce((etat, delta) => pasDuDoigt(etat, delta, 90), etatDeDepart(from, 90));
  expect([ouverture, defilement]).toEqual(near([opening, scrolled]));
});

test.each([
  [69, 0, true, 'replie', false],
  [70, 0, true, 'ouvert', false],
  [60, 400, true, 'ouvert', false],
  [90, -300, true, 'replie', false],
  [110, -1000, true, 'ouvert', false],
  [147, 0, true, 'ouvert', false],
  [148, -9000, true, 'ouvert', true],
  [148, 0, false, 'ouvert', false],
])('released at %d of 100 at %d a second (may refresh: %s): %s, refreshes: %s', (at, speed, may, cible, actualiser) => {
  expect(destinationAuLacher(at, 100, may, speed)).toEqual({ cible, actualiser });
});

test.each([
  [{ dx: 3, dy: 3 }, null],
  [{ dx: 4, dy: 4 }, 'prendre'],
  [{ dx: -9, dy: 8, ouvert: true }, 'laisser'],
  [{ dy: -9 }, 'laisser'],
  [{ dy: -9, ouvert: true, enHaut: false }, 'prendre'],
  [{ enHaut: false }, 'laisser'],
  [{ ouvrable: false }, 'laisser'],
])('a touch of %j: %s', (touch, answer) => {
  expect(decision({ dx: 0, dy: 9, ouvert: false, enHaut: true, ouvrable: true, ...touch })).toBe(answer);
});

test('a finger that hovers around the threshold is not ticked at again', () => {
  expect([61, 63, 77, 79].map((at) => ticReArme(at, 100))).toEqual([true, false, false, true]);
});

test('a badge never repeats what the ring shows', () => {
  const picture = { genre: 'image', url: 'x' } as const;
  const glyph = { genre: 'fond', couleurs: ['', ''], encre: '', texte: null, glyphe: 'mic', police: null } as const;
  expect([typeBadgeIcon('IMAGE', picture), typeBadgeIcon('AUDIO', glyph)]).toEqual([null, null]);
  expect([typeBadgeIcon('SONIC_STICKER', picture), typeBadgeIcon('IMAGE', null)]).toEqual(['musical-notes', 'image']);
});
