import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { BarreRepartition } from './BarreRepartition';
import { Hachures } from './Hachures';

test('each part takes its share of the bar, and what is nothing takes no place', async () => {
  await render(
    <ThemeProvider>
      <BarreRepartition
        accessibilityLabel="3 sur 4"
        segments={[
          { part: 3, etat: 'pris' },
          { part: 0, etat: 'attente' },
          { part: -2, etat: 'pris' },
          { part: 1, etat: 'attente' },
        ]}
      />
    </ThemeProvider>,
  );
  const shares = screen.getByRole('image', { name: '3 sur 4' }).children.map((part) => {
    const { flexGrow, flex } = StyleSheet.flatten((part as unknown as { props: { style: object } }).props.style) as {
      flex?: number;
      flexGrow?: number;
    };
    return flex ?? flexGrow;
  });
  expect(shares).toEqual([75, 25]);
});

test('stripes are drawn once their box is measured', async () => {
  await render(
    <ThemeProvider>
      <Hachures testID="stripes" />
    </ThemeProvider>,
  );
  const box = screen.getByTestId('stripes', { includeHiddenElements: true });
  expect(box.children).toHaveLength(0);
  await fireEvent(box, 'layout', { nativeEvent: { layout: { width: 40, height: 8 } } });
  expect(box.children).toHaveLength(1);
});
