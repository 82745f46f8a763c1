import { QueryClientProvider } from '@tanstack/react-query';
import { render, screen } from '@testing-library/react-native';
import { queryClient } from '#/core/cache/queryClient';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { answers, forgetEverything, settle } from '#/features/auth/testGuest';
import { MurQuiVit } from './MurQuiVit';

beforeEach(() => {
  jest.useFakeTimers();
  forgetEverything();
});
afterEach(() => jest.useRealTimers());

test.each([
  [{ status: 404 }, 0],
  [{ body: { data: [{ id: 'e', title: 'Finale', outcomes: [] }] } }, 8 * 6 * 3],
])('a wall answered with %j shows %p tiles, and nothing of it is read aloud', async (answer, tiles) => {
  answers.set('GET /events/public', answer);
  await render(
    <QueryClientProvider client={queryClient}>
      <ThemeProvider>
        <MurQuiVit hauteur={800} voile="bienvenue" />
      </ThemeProvider>
    </QueryClientProvider>,
  );
  await settle(3000);
  expect(screen.queryAllByText('Finale', { includeHiddenElements: true })).toHaveLength(tiles);
  expect(screen.queryAllByText('Finale')).toHaveLength(0);
});
