import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { FINE } from '#/core/format/amounts';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import '#/i18n/i18n';
import { ChampMontant } from './ChampMontant';

const onChange = jest.fn();
const champ = (props?: Partial<Parameters<typeof ChampMontant>[0]>) => (
  <ThemeProvider>
    <ChampMontant onChange={onChange} testID="mise" valeur="10000" {...props} />
  </ThemeProvider>
);

beforeEach(() => onChange.mockClear());

test('the amount is plain while it is typed, grouped otherwise, and reported clean', async () => {
  await render(champ());
  const saisie = screen.getByTestId('mise');
  expect(saisie.props.value).toBe(`10${FINE}000`);
  await fireEvent(saisie, 'focus');
  expect(saisie.props.value).toBe('10000');
  await fireEvent.changeText(saisie, '0010 500');
  expect(onChange).toHaveBeenCalledWith('10500');
  await fireEvent(saisie, 'blur');
  expect(saisie.props.value).toBe(`10${FINE}000`);
});

test('a quick amount is offered while the balance allows it, and can be pressed again', async () => {
  await render(champ({ soldeZuv: 10_000 }));
  expect(screen.queryByText(`50${FINE}000`)).toBeNull();
  await userEvent.press(screen.getByRole('button', { name: `Miser 10${FINE}000 ZUV`, selected: true }));
  expect(onChange).toHaveBeenCalledWith('10000');

  onChange.mockClear();
  await screen.rerender(champ({ desactive: true }));
  await userEvent.press(screen.getByRole('button', { name: `Miser 10${FINE}000 ZUV`, selected: true }));
  expect(onChange).not.toHaveBeenCalled();
});

test('only a mistake is read out by itself', async () => {
  await render(champ({ message: 'Solde : 500 ZUV' }));
  expect(screen.getByText('Solde : 500 ZUV').props.accessibilityLiveRegion).toBe('none');
  await screen.rerender(champ({ message: 'Trop pour ton solde', enErreur: true }));
  expect(screen.getByText('Trop pour ton solde').props.accessibilityLiveRegion).toBe('polite');
});
