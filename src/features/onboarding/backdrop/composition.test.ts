import { colonneDescend, composerColonnes, decalageDeLaPiste, partDeTuile } from './composition';
import type { Direct } from './murPublic';

const events = (count: number) => Array.from({ length: count }, (_, index) => ({ id: `${index}`, title: `${index}` }));
const chat: Direct = { evenementId: 'c', titre: 'c', messages: [] };
const read = (...given: Parameters<typeof composerColonnes>) =>
  composerColonnes(...given).map((tuiles) =>
    tuiles.map((tuile) => (tuile.type === 'direct' ? tuile.direct.evenementId : tuile.evenement.id)).join(''),
  );

test('few events go round, each column starting further on', () => {
  expect(read(events(5), []).slice(0, 3)).toEqual(['012340', '340123', '123401']);
  expect(read(events(3), [chat])).toEqual(Array(8).fill('0c1c2c'));
  expect(read([], [chat])).toEqual([]);
});

test('every tile of the wall has a key of its own', () => {
  const keys = composerColonnes(events(2), [chat]).flatMap((tuiles) => tuiles.map(({ cle }) => cle));
  expect(new Set(keys).size).toBe(48);
});

test('neighbours move in opposite directions, over one period', () => {
  const at = (column: number) => [0, 0.25, 1.5].map((turn) => decalageDeLaPiste(turn, 400, colonneDescend(column)));
  expect([at(0), at(1)]).toEqual([
    [-0, -100, -200],
    [-400, -300, -200],
  ]);
});

test('a tile shows a share once somebody has bet', () => {
  const outcomes = [{ id: 'a', code: 'A', label: 'Oui', percentage: 62 }];
  const event = { id: 'e', title: 'e', outcomes };
  expect(partDeTuile({ ...event, totalBets: 3 })).toEqual({ libelle: 'Oui', pourcent: 62 });
  expect([partDeTuile({ ...event, totalBets: 0 }), partDeTuile({ ...event, outcomes: [], totalBets: 3 })]).toEqual([
    null,
    null,
  ]);
});
