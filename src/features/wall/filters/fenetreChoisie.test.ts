import { fenetreChoisie } from './fenetreChoisie';
import { choisirEcheance } from './wallFilter';

test.each([
  [5, 6],
  [6, undefined],
])('%i minutes after six hours were chosen, the window reads as %p', (minutes, heures) => {
  expect(fenetreChoisie(choisirEcheance({}, 6, 0), minutes * 60_000)).toBe(heures);
});
