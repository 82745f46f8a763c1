import { serveTheClient } from '#/core/api/testServer';
import type { ServedOutcome } from '#/features/events/event';
import { campsPublics, chargerZarnel, getPublicEvents, parametreThematiques } from './publicEvents';

const server = serveTheClient();

const outcome = (label: string, percentage?: number): ServedOutcome => ({ id: label, code: label, label, percentage });
const event = (id: string, ...outcomes: ServedOutcome[]) => ({ id, title: id, outcomes });
const asked = () => server.routes().map((route) => decodeURIComponent(route.replace('GET /events/public', '')));

test('only known subjects are asked for, each once, and no more than the server gives', async () => {
  server.answer = () => ({ status: 200, body: { data: 'nothing' } });
  expect(parametreThematiques(['INSOLITE', 'x'])).toBeUndefined();
  expect(await getPublicEvents({ thematics: ['SPORT', 'x', 'SPORT', 'TECH'], limit: 25 })).toEqual([]);
  await getPublicEvents({ limit: 0 });
  await getPublicEvents({ limit: 2.6 });
  expect(asked()).toEqual(['?thematics=SPORT,TECH&limit=20', '?limit=1', '?limit=3']);
});

test('when the chosen subjects have no two-sided event, any subject will do', async () => {
  const pair = event('pair', outcome('Oui'), outcome('Non'));
  const three = event('three', outcome('1'), outcome('N'), outcome('2'));
  server.answer = ({ route }) => ({
    status: 200,
    body: { data: route.includes('thematics') ? [three] : [three, pair] },
  });
  expect(await chargerZarnel(['CRYPTO'])).toEqual([pair]);
  expect(await chargerZarnel([])).toEqual([pair]);
  expect(asked()).toEqual(['?thematics=CRYPTO&limit=12', '?limit=12', '?limit=12']);
});

test.each([
  [4, outcome('Oui', 40), outcome('Non', 60), { pctA: 40, pctB: 60, leadIsA: false }],
  [4, outcome('Oui', 50), outcome('Non', 50), { pctA: 50, pctB: 50, leadIsA: true }],
  [0, outcome('Oui', 40), outcome('Non', 60), { leadIsA: true }],
  [4, outcome('Oui', 0), outcome('Non', 0), { leadIsA: true }],
  [4, outcome('Oui', 40), outcome('', 60), null],
])('the sides after %p bets on %j and %j', (totalBets, a, b, camps) => {
  const names = { nameA: 'Oui', nameB: 'Non' };
  expect(campsPublics({ ...event('e', a, b), totalBets })).toEqual(camps && { ...names, ...camps });
});
