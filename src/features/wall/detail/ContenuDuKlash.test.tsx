import { screen } from '@testing-library/react-native';
import type { Event } from '#/features/events/event';
import { unKlash } from '#/features/wall/sampleKlash';
import { showOnWall } from '#/features/wall/testWall';
import { ContenuDuKlash } from './ContenuDuKlash';

test.each<[Partial<Event>, RegExp[]]>([
  [{ status: 'CLOSED' }, []],
  [{ status: 'RESOLVED', winningIssue: 'B' }, [/^Résultat\s: Non$/]],
  [{ status: 'RESOLVED' }, [/^Terminé sans gagnant$/]],
])("a klash's page tells how its event has ended: %j", async (ended, told) => {
  const event = { id: 'e1', title: 'La finale', issueA: 'Oui', issueB: 'Non', ...ended } as Event;
  await showOnWall(<ContenuDuKlash event={event} klash={unKlash({ status: 'COMPLETED', remaining: 0 })} />);
  const shown = screen.queryAllByText(/^(Résultat|Terminé)/).map(({ props }) => props.children);
  expect(shown).toEqual(told.map((text) => expect.stringMatching(text)));
});
