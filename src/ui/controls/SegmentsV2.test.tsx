import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { useSharedValue } from 'react-native-reanimated';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { SegmentsV2, type SegmentsV2Props } from './SegmentsV2';

const onChange = jest.fn();
beforeEach(() => onChange.mockClear());

const options = [
  { cle: 'a', libelle: '5 min', libelleLu: '5 minutes' },
  { cle: 'b', libelle: 'Abonnés', compte: 1234 },
  { cle: 'c', libelle: 'Jamais', desactive: true },
];
const show = (props?: Partial<SegmentsV2Props>) =>
  render(
    <ThemeProvider>
      <SegmentsV2 actif="a" onChange={onChange} options={options} role="choix" testID="delai" {...props} />
    </ThemeProvider>,
  );

test('one answer among several: figures are grouped for the eye, not for the ear', async () => {
  await show();
  expect(screen.getByRole('radio', { name: '5 minutes', checked: true })).toBeTruthy();
  expect(screen.getByText('Abonnés 1\u202F234')).toBeTruthy();
  await userEvent.press(screen.getByRole('radio', { name: 'Abonnés, 1234' }));
  await userEvent.press(screen.getByRole('radio', { name: '5 minutes' }));
  await userEvent.press(screen.getByRole('radio', { name: 'Jamais', disabled: true }));
  expect(onChange.mock.calls).toEqual([['b'], ['a']]);
});

test('a disabled control takes no answer', async () => {
  await show({ desactive: true, role: 'onglets' });
  await userEvent.press(screen.getByTestId('delai-b'));
  expect(onChange).not.toHaveBeenCalled();
});

function Glissants() {
  const progression = useSharedValue(0);
  return <SegmentsV2 actif="a" onChange={onChange} options={options} progression={progression} testID="vue" />;
}

test('the cursor comes once the track has been measured', async () => {
  await render(
    <ThemeProvider>
      <Glissants />
    </ThemeProvider>,
  );
  expect(screen.queryByTestId('vue-curseur')).toBeNull();
  await fireEvent(screen.getByTestId('vue'), 'layout', { nativeEvent: { layout: { width: 304 } } });
  expect(screen.getByTestId('vue-curseur')).toHaveStyle({ left: 6, width: 96 });
});
