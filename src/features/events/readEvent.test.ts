import { getEventOutcomes } from './eventOutcomes';
import { readEvent } from './readEvent';

const named = { id: 'e', title: 'Qui gagne ?' };
const outcome = (code: string, label?: string) => ({ id: code, code, label });

test.each([[{}], [null], ['<html>'], [{ id: 'e' }]])('%j is no event', (served) => {
  expect(readEvent(served)).toBeNull();
});

test.each([
  [{ outcomes: [outcome('X', 'Ici'), outcome('Y'), outcome('Z', 'Là')] }, undefined],
  [{ issueA: 'Oui', issueB: 'Non', outcomes: [null, outcome('B', 'Non')] }, ['Oui', 'Non']],
  [{ issueA: 'Oui', issueB: 'Non', stats: { byOutcome: 3 } }, ['Oui', 'Non']],
  [{ issueA: 'Oui', issueB: 'Non', stats: { byOutcome: [null] } }, ['Oui', 'Non']],
])('what is broken in %j is left out', (fields, labels) => {
  const event = readEvent({ ...named, ...fields });
  expect(event && getEventOutcomes(event)?.map(({ label }) => label)).toEqual(labels);
});
