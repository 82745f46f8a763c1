import { onlineManager } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { memberOf, newClient } from '#/core/session/testMember';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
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

test('without a connection the search says so, and goes on by itself with the next one', async () => {
  answers.set('/events', () => ({ data: [event('La finale')] }));
  onlineManager.setOnline(false);
  await show('finale');
  expect(screen.getByText('Les événements reviennent avec ta connexion.')).toBeOnTheScreen();
  await act(async () => onlineManager.setOnline(true));
  expect(await screen.findByText('La finale')).toBeOnTheScreen();
});
