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

test('the chosen chip is brought into view once', async () => {
  const scrollTo = jest.spyOn(ScrollView.prototype as unknown as { scrollTo: () => void }, 'scrollTo');
  await show(
    <RangeePucesV2 choisie={1}>
      <PuceV2 libelle="Un" />
      {null}
      <PuceV2 libelle="Deux" />
    </RangeePucesV2>,
  );
  const boite = screen.getByRole('button', { name: 'Deux' }).parent;
  for (const x of [300, 500]) await fireEvent(boite as never, 'layout', { nativeEvent: { layout: { x } } });
  expect(scrollTo.mock.calls).toEqual([[{ x: 284, animated: false }]]);
});

test('a chip that is chosen at the edge comes whole into view', async () => {
  const scrollTo = jest.spyOn(ScrollView.prototype as unknown as { scrollTo: () => void }, 'scrollTo').mockClear();
  const row = (chosen: number) => (
    <ThemeProvider>
      <RangeePucesV2>
        {['Un', 'Deux', 'Trois'].map((libelle, index) => (
          <PuceV2 choisie={index === chosen} key={libelle} libelle={libelle} />
        ))}
      </RangeePucesV2>
    </ThemeProvider>
  );
  const { rerender } = await render(row(0));
  const lay = (element: unknown, layout: object) => fireEvent(element as never, 'layout', { nativeEvent: { layout } });
  for (const [index, libelle] of ['Un', 'Deux', 'Trois'].entries())
    await lay(screen.getByRole('button', { name: libelle }).parent, { x: 16 + index * 150, width: 140 });
  await lay(screen.getByRole('button', { name: 'Un' }).parent?.parent?.parent, { width: 390 });
  await rerender(row(1));
  expect(scrollTo).not.toHaveBeenCalled();
  await rerender(row(2));
  expect(scrollTo.mock.calls).toEqual([[{ x: 82, animated: true }]]);
});
