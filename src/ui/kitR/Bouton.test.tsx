import { render, screen, userEvent } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { VERRE } from '#/design/tokens/surfaceColors';
import { felt } from '#/platform/haptics/fake';
import { Bouton, type BoutonProps } from './Bouton';

const onPress = jest.fn();
const montrer = (props?: Partial<BoutonProps>) =>
  render(
    <ThemeProvider>
      <Bouton libelle="Miser" onPress={onPress} {...props} />
    </ThemeProvider>,
  );

beforeEach(() => {
  felt.length = 0;
  onPress.mockReset();
});

test.each([
  ['pari', ['impact:medium']],
  ['refus', ['notification:error']],
  ['aucune', []],
  [undefined, []],
] as const)('a press of the moment %p is felt before it is acted on', async (haptique, attendu) => {
  onPress.mockImplementation(() => expect(felt).toEqual(attendu));
  await montrer({ haptique });
  await userEvent.press(screen.getByRole('button', { name: 'Miser' }));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('while it is busy it says so and takes no press', async () => {
  await montrer({ chargement: true, haptique: 'pari' });
  await userEvent.press(screen.getByRole('button', { name: 'Miser', busy: true, disabled: true }));
  expect(screen.queryByText('Miser')).toBeNull();
  expect(onPress).not.toHaveBeenCalled();
  expect(felt).toEqual([]);
});

test('glass stays glass, also when it is disabled', async () => {
  await montrer({ variante: 'verre', desactive: true });
  expect(StyleSheet.flatten(screen.getByText('Miser').props.style).color).toBe(VERRE.texte);
});
