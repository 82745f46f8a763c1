import { act, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { FeuilleV2 } from '#/ui/sheets/FeuilleV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { navigateWhenReady } from './navigateWhenReady';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function Page() {
  const [isOpen, setOpen] = useState(true);
  return (
    <ThemeProvider>
      {/* On a step from which the phone's Back leads to the one before. */}
      <FeuilleV2 onClose={() => setOpen(false)} onRetour={() => {}} titre="Ta mise" visible={isOpen}>
        <TexteV2>Contenu</TexteV2>
      </FeuilleV2>
    </ThemeProvider>
  );
}

test('what is opened from outside comes once the open sheet has closed', async () => {
  await render(<Page />);
  await act(() => jest.advanceTimersByTimeAsync(1000));
  const isCovered: boolean[] = [];
  const go = () => isCovered.push(screen.queryByText('Contenu') !== null);
  await act(async () => navigateWhenReady({ isReady: () => true }, go));
  await act(() => jest.advanceTimersByTimeAsync(900));
  expect(isCovered).toEqual([false]);
});
