import type { Event } from '#/features/events/event';
import { formatChrono } from '#/features/status/canvases/formatChrono';
import type { Status } from '#/features/status/status';
import { lireSondage } from './poll';
import { traduireStatutPari } from './stakes';

const duel = { id: 'e', title: 'Finale', issueA: 'Lyon', issueB: 'Lens' } as Event;
const outcomes = ['C', 'A', 'B'].map((code, place) => ({
  id: code,
  code,
  label: `Coureur ${code}`,
  displayOrder: (place + 2) % 3,
}));
const race = { id: 'r', title: 'Étape', outcomes } as Event;

test.each([
  [{ event: duel }, ['Lyon 0', 'Lens 0'], false],
  [{ event: duel, poll: { votesA: 3 } }, ['Lyon 3', 'Lens 0'], false],
  [{ poll: { votesA: 3, votesB: 0 } }, ['A 3', 'B 0'], true],
  [{ event: race }, ['Coureur A 0', 'Coureur B 0', 'Coureur C 0'], false],
  [{ event: race, poll: { votesA: 0, votesB: 0, byOutcome: [{ code: 'C', label: 'C', votes: 4 }] } }, ['C 4'], true],
  [{ event: race, poll: { votesA: 0, votesB: 0, byOutcome: [{ code: 'C', label: 'C' }] } } as Status, ['C 0'], true],
])('poll %#', (status, rows, isShown) => {
  const { issues, resultats } = lireSondage(status);
  expect([issues.map(({ label, votes }) => `${label} ${votes}`), resultats]).toEqual([rows, isShown]);
});

test('the state of a stake is named in any letter case, or not at all', () => {
  expect(traduireStatutPari('Won')).toEqual({ cle: 'status.betStatus.won', ton: 'gain' });
  expect(['', null, 'constructor'].map(traduireStatutPari)).toEqual([null, null, null]);
});

test('the chronometer cuts', () => {
  expect([-4, 59.9, 125].map(formatChrono)).toEqual(['0:00', '0:59', '2:05']);
});
