import { estEcheanceUrgente } from './estEcheanceUrgente';

const maintenant = Date.parse('2030-05-01T12:00:00Z');

test.each([
  { echeance: '2030-05-02T12:00:00.000Z', urgente: false },
  { echeance: '2030-05-02T11:59:59.999Z', urgente: true },
  { echeance: new Date(maintenant + 1), urgente: true },
  { echeance: new Date(maintenant), urgente: false },
  { echeance: '2030-04-30T12:00:00Z', urgente: false },
  { echeance: 'bientôt', urgente: false },
])('$echeance: $urgente', ({ echeance, urgente }) => {
  expect(estEcheanceUrgente(echeance, maintenant)).toBe(urgente);
});
