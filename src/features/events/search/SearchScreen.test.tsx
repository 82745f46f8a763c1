import { onlineManager } from '@tanstack/react-query';
import { act, render, screen } from '@testing-library/react-native';
import { memberOf, newClient } from '#/core/session/testMember';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { answers, event } from '#/features/events/testServer';
import '#/i18n/i18n';
import { Resultats } from './Resultats';

afterEach(() => onlineManager.setOnline(true));

test('without a connection the search says so, and goes on by itself with the next one', async () => {
  answers.set('/events', () => ({ data: [event('La finale')] }));
  onlineManager.setOnline(false);
  const Member = memberOf(newClient());
  await render(
    <Member>
      <ThemeProvider>
        <Resultats enBas={0} maintenant={Date.now()} onOuvrir={() => {}} recherche="finale" />
      </ThemeProvider>
    </Member>,
  );
  expect(screen.getByText('Les événements reviennent avec ta connexion.')).toBeOnTheScreen();
  await act(async () => onlineManager.setOnline(true));
  expect(await screen.findByText('La finale')).toBeOnTheScreen();
});
