import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { PuceV2 } from './PuceV2';
import { RangeePucesV2 } from './RangeePucesV2';

const show = (children: React.ReactNode) => render(<ThemeProvider>{children}</ThemeProvider>);

test('a count is read after the label, 0 too', async () => {
  await show(
    <>
      <PuceV2 choisie compte={0} libelle="Amis" />
      <PuceV2 choisie libelle="Demandes" ouvre />
    </>,
  );
  expect(screen.getByRole('button', { name: 'Amis, 0', selected: true })).toBeTruthy();
  expect(screen.getByText('0')).toBeTruthy();
  // It leads elsewhere: there is nothing to be chosen.
  expect(screen.getByRole('button', { name: 'Demandes' }).props.accessibilityState?.selected).toBeUndefined();
});

test('the chip that is chosen at first is brought into view, and no later one', async () => {
  const scrollTo = jest.spyOn(ScrollView.prototype as unknown as { scrollTo: () => void }, 'scrollTo');
  const row = (chosen: number) => (
    <ThemeProvider>
      <RangeePucesV2 choisie={chosen}>
        <PuceV2 libelle="Un" />
        {null}
        <PuceV2 libelle="Deux" />
      </RangeePucesV2>
    </ThemeProvider>
  );
  const { rerender } = await render(row(1));
  const lay = (name: string, x: number) =>
    fireEvent(screen.getByRole('button', { name }).parent as never, 'layout', { nativeEvent: { layout: { x } } });
  for (const x of [300, 500]) await lay('Deux', x);
  await rerender(row(0));
  await lay('Un', 100);
  expect(scrollTo.mock.calls).toEqual([[{ x: 284, animated: false }]]);
});
