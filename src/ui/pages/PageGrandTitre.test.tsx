import { render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import type { ScrollViewInstance } from 'react-native';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import '#/i18n/i18n';
import { PageGrandTitre } from './PageGrandTitre';

test('the large title stands clear of the back button, wherever the content starts', async () => {
  const ref = createRef<ScrollViewInstance>();
  const page = (paddingHorizontal: number | '5%') => (
    <ThemeProvider>
      <PageGrandTitre
        contentContainerStyle={{ paddingHorizontal }}
        fond="#0A0B0C"
        onBack={() => {}}
        ref={ref}
        titre="Portefeuille"
      />
    </ThemeProvider>
  );
  await render(page(20));
  expect(screen.getByTestId('grand-titre')).toHaveStyle({ paddingLeft: 28 });
  expect(ref.current?.scrollTo).toBeDefined();
  await screen.rerender(page('5%'));
  expect(screen.getByTestId('grand-titre')).toHaveStyle({ paddingLeft: 48 });
});
