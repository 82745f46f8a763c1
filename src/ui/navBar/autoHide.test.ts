import { calage, DEPART, pasDeSuivi } from './autoHide';

test('the bar follows the list, and comes back near its top', () => {
  let suivi = DEPART;
  let masquage = 0;
  const shown = [100, 130, 400, 370, 50].map((y, index) => {
    const step = pasDeSuivi({ masquage, hauteur: 60, epoque: 0 }, suivi, y, index * 16);
    suivi = step.suivi;
    masquage = step.glissade?.cible ?? step.position ?? masquage;
    return masquage;
  });
  expect(shown).toEqual([0, 0.5, 1, 0.5, 0]);
});

test('at the end of a scroll the bar rests, unless somebody has moved it since', () => {
  const suivi = { ...DEPART, amorce: true, enZoneHaute: false, epoque: 1 };
  const barre = { masquage: 0.6, hauteur: 60 };
  expect(calage({ ...barre, epoque: 1 }, suivi, 500).glissade?.cible).toBe(1);
  expect(calage({ ...barre, epoque: 2 }, suivi, 500)).toEqual({});
  expect(calage({ ...barre, epoque: 1 }, { ...suivi, enZoneHaute: true }, 500)).toEqual({});
});
