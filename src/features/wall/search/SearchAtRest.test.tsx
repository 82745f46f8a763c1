import { act, render, screen } from '@testing-library/react-native';
import { readMissedAgain } from '#/core/cache/readAgain';
import { memberOf, newClient } from '#/core/session/testMember';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { answers } from '#/features/events/testServer';
import '#/i18n/i18n';
import { SearchAtRest } from './SearchAtRest';

test('what others talk about stays while events that had failed are read again', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation();
  let events: unknown = 400;
  answers.set('/events', () => events);
  answers.set('/feed/trending-hashtags', () => [{ tag: 'psg', count: 3 }]);
  const client = newClient();
  const Member = memberOf(client);
  await render(
    <Member>
      <ThemeProvider>
        <SearchAtRest historique={{ termes: [], ajouter() {}, retirer() {}, effacer() {} }} onPoser={() => {}} />
      </ThemeProvider>
    </Member>,
  );
  const settle = () => act(() => jest.advanceTimersByTimeAsync(5000));
  await settle();
  events = new Promise(() => {});
  await act(async () => readMissedAgain(client));
  await settle();
  expect(screen.getByText('#psg')).toBeOnTheScreen();
});
