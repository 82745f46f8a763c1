import { getEventOutcomes } from './eventOutcomes';
import { readEvent, readEvents } from './readEvent';

const named = { id: 'e', title: 'Qui gagne ?' };
const outcome = (code: string, label?: string) => ({ id: code, code, label });

test.each([[{}], [null], ['<html>'], [{ id: 'e' }]])('%j is no event', (served) => {
  expect(readEvent(served)).toBeNull();
});

test('a list keeps an event without a readable title', () => {
  expect(readEvents([{ id: 'e' }, { id: 'f', title: null }, named, null])).toEqual([
    { id: 'e', title: '' },
    { id: 'f', title: '' },
    named,
  ]);
});

test.each([
  [{ outcomes: [outcome('X', 'Ici'), outcome('Y'), outcome('Z', 'Là')] }, undefined],
  [{ issueA: 'Oui', issueB: 'Non', outcomes: [null, outcome('B', 'Non')] }, ['Oui', 'Non']],
  [{ issueA: 7, issueB: {} }, ['A', 'B']],
  [{ issueA: 'Oui', issueB: 'Non', stats: { byOutcome: 3 } }, ['Oui', 'Non']],
  [{ issueA: 'Oui', issueB: 'Non', stats: { byOutcome: [null] } }, ['Oui', 'Non']],
])('what is broken in %j is left out', (fields, labels) => {
  const event = readEvent({ ...named, ...fields });
  expect(event && getEventOutcomes(event)?.map(({ label }) => label)).toEqual(labels);
});

test('members without a name and a theme that is no word are left out', () => {
  const [ines, hole] = [
    { id: 'm', username: 'ines' },
    { id: 'n', username: 7 },
  ];
  const people = [null, hole, ines];
  const event = readEvent({
    ...named,
    thematic: 7,
    recentBettors: people,
    friendsWhoBet: { count: 2, friends: people },
  });
  expect(event).toMatchObject({ recentBettors: [ines], friendsWhoBet: { count: 2, friends: [ines] } });
  expect(event?.thematic).toBeUndefined();
});
