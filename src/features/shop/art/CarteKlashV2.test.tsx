import { fireEvent, render } from '@testing-library/react-native';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { CarteKlashV2, type CarteKlashV2Props } from './CarteKlashV2';

const klash: CarteKlashV2Props = {
  vignetteUrl: null,
  titre: 'Delcourt gagne le Ventoux ?',
  meta: 'Klash 2048',
  poseur: { id: 'm1', pseudo: 'karim_b', photoUrl: null },
  camp: 'Oui',
  campEnFace: '',
  releveCentimes: 120_000,
  totalCentimes: 500_000,
  accessibilityLabel: 'Klash 2048 de karim_b',
};
const draw = (props: Partial<CarteKlashV2Props> = {}) =>
  render(<CarteKlashV2 {...klash} {...props} />, { wrapper: ThemeProvider });

test('its button acts without opening the klash', async () => {
  const [open, take] = [jest.fn(), jest.fn()];
  const card = await draw({ onPress: open, action: { libelle: 'Relever', forte: true, onPress: take } });
  await fireEvent.press(card.getByText('Relever'));
  expect([take.mock.calls.length, open.mock.calls.length]).toEqual([1, 0]);
  await fireEvent.press(card.getByLabelText('Klash 2048 de karim_b'));
  expect(open).toHaveBeenCalledTimes(1);
});

test('without a press of its own it leaves the touch to what holds it', async () => {
  const card = await draw();
  expect(card.queryByRole('link')).toBeNull();
});

test('amounts can be kept hidden', async () => {
  expect((await draw()).getByText(/1\s200/)).toBeTruthy();
  expect((await draw({ releveMasque: true })).queryByText(/1\s200/)).toBeNull();
});

test('the seat across is free until somebody takes it', async () => {
  expect((await draw()).getByText('?')).toBeTruthy();
  const taken = await draw({ releveur: { id: 'm2', pseudo: 'léa.m', photoUrl: null } });
  expect(taken.queryByText('?')).toBeNull();
  expect(taken.getByLabelText('léa.m')).toBeTruthy();
});
