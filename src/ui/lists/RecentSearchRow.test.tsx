import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { noteTouch } from '#/ui/touch/tapRun';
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

const forget = (term: string, at: number) => {
  noteTouch(300, 200, at);
  return fireEvent.press(screen.getByLabelText(`Forget ${term}`));
};

test('a double tap forgets one search, not the next one too, which has moved under the finger', async () => {
  await render(<Searches />, { wrapper: ThemeProvider });
  await forget('tennis', 1000);
  await forget('basket', 1100);
  expect(screen.getByText('basket')).toBeOnTheScreen();
  await forget('basket', 1600);
  expect(screen.queryByText('basket')).toBeNull();
});
