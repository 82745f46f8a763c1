import { render, screen, userEvent } from '@testing-library/react-native';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { CLAIR_V2 } from '#/design/tokens/colorSets';
import { felt } from '#/platform/haptics/fake';
import { BoutonV2, type BoutonV2Props } from './BoutonV2';

const onPress = jest.fn();
const show = (props?: Partial<BoutonV2Props>) =>
  render(
    <ThemeProvider>
      <BoutonV2 haptique="pariConfirme" libelle="Miser" onPress={onPress} {...props} />
    </ThemeProvider>,
  );

test('a press is felt, then acted on', async () => {
  await show();
  await userEvent.press(screen.getByRole('button', { name: 'Miser' }));
  expect(felt).toEqual(['impact:medium']);
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('while it loads it shows no label, says that it is busy and takes no press', async () => {
  const suffixe = jest.fn(() => null);
  onPress.mockClear();
  await show({ chargement: true, suffixe });
  const button = screen.getByRole('button', { name: 'Miser', busy: true, disabled: true });
  expect(screen.queryByText('Miser')).toBeNull();
  await userEvent.press(button);
  expect(onPress).not.toHaveBeenCalled();
  expect(suffixe).toHaveBeenCalledWith(CLAIR_V2.desactive);
});
