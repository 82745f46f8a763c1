import { onlineManager } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { memberOf, newClient } from '#/core/session/testMember';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import type { Event } from '#/features/events/event';
import { answers, event } from '#/features/events/testServer';
import '#/i18n/i18n';
import { Resultats } from './Resultats';

afterEach(() => onlineManager.setOnline(true));

function show(recherche: string) {
  const Member = memberOf(newClient());
  return render(
    <Member>
      <ThemeProvider>
        <Resultats actif enBas={0} maintenant={Date.now()} onOuvrir={() => {}} recherche={recherche} />
      </ThemeProvider>
    </Member>,
  );
}

test('a filter that hides what was found can be left at once', async () => {
  answers.set('/events', ({ status }) => ({ data: status ? [] : [event('La finale')] }));
  await show('finale');
  await fireEvent.press(screen.getByText('Résolus'));
  await fireEvent.press(await screen.findByText('Chercher partout'));
  expect(await screen.findByText('La finale')).toBeOnTheScreen();
});

test.each<[string, Partial<Event>, hours: number, said: RegExp]>([
  ['a match that is being played', { status: 'LIVE' }, -1, /Paris fermés/],
  ['a match on which one can still bet', { status: 'LIVE' }, 1.5, /Ferme dans 1/],
  ['an event that was called off', { status: 'CANCELLED' }, 72, /Paris fermés/],
  ['an event with its result', { status: 'RESOLVED' }, 72, /Terminé/],
])('%s says how long one can bet on it', async (_, fields, hours, said) => {
  const closesAt = new Date(Date.now() + hours * 3_600_000).toISOString();
  answers.set('/events', () => ({ data: [event('La finale', { ...fields, closesAt })] }));
  await show('finale');
  expect(await screen.findByText(said)).toBeOnTheScreen();
});

test('without a connection the search says so, and goes on by itself with the next one', async () => {
  answers.set('/events', () => ({ data: [event('La finale')] }));
  onlineManager.setOnline(false);
  await show('finale');
  expect(screen.getByText('Les événements reviennent avec ta connexion.')).toBeOnTheScreen();
  await act(async () => onlineManager.setOnline(true));
  expect(await screen.findByText('La finale')).toBeOnTheScreen();
});
