import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { RecentSearchRow } from './RecentSearchRow';

function Searches() {
  const [terms, setTerms] = useState(['tennis', 'basket', 'rugby']);
  return terms.map((term) => (
    <RecentSearchRow
      key={term}
      label={term}
      onChoose={() => {}}
      onRemove={(removed) => setTerms(terms.filter((one) => one !== removed))}
      removeLabel={`Forget ${term}`}
      term={term}
    />
  ));
}

const forget = (term: string) => fireEvent.press(screen.getByLabelText(`Forget ${term}`));

test('a double tap forgets one search, not the next one too, which has moved under the finger', async () => {
  jest.useFakeTimers();
  await render(<Searches />, { wrapper: ThemeProvider });
  await forget('tennis');
  await forget('basket');
  expect(screen.getByText('basket')).toBeOnTheScreen();
  await act(() => jest.advanceTimersByTimeAsync(500));
  await forget('basket');
  expect(screen.queryByText('basket')).toBeNull();
  jest.useRealTimers();
});
