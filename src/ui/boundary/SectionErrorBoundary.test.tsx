import { QueryClientProvider, useQuery } from '@tanstack/react-query';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { CACHE_STORAGE_KEY } from '#/core/cache/persistence';
import { queryClient } from '#/core/cache/queryClient';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import '#/i18n/i18n';
import { stored } from '#/platform/keyValue/fake';
import SectionErrorBoundary from './SectionErrorBoundary';

function Outcomes() {
  const { data } = useQuery({ queryKey: ['outcomes'], queryFn: async () => ['Oui', 'Non'] });
  return <Text>{data?.join(', ')}</Text>;
}

afterEach(() => queryClient.clear());

test('a screen that crashes on a saved answer has a way back, loses that answer and comes back on a retry', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  stored.set(CACHE_STORAGE_KEY, 'saved');
  queryClient.setQueryData(['outcomes'], 7);
  queryClient.setQueryData(['user', 'balance'], 500);
  const onBack = jest.fn();
  await render(
    <QueryClientProvider client={queryClient}>
      <ThemeProvider>
        <SectionErrorBoundary onBack={onBack}>
          <Outcomes />
        </SectionErrorBoundary>
      </ThemeProvider>
    </QueryClientProvider>,
  );
  await waitFor(() => expect(stored.has(CACHE_STORAGE_KEY)).toBe(false));
  await fireEvent.press(screen.getByTestId('section-retour'));
  expect(onBack).toHaveBeenCalledTimes(1);

  await fireEvent.press(screen.getByTestId('section-reessayer'));
  expect(await screen.findByText('Oui, Non')).toBeTruthy();
  expect(queryClient.getQueryData(['user', 'balance'])).toBe(500);
  await screen.unmount();
});
