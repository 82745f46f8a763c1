import { render, screen, userEvent } from '@testing-library/react-native';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import '#/i18n/i18n';
import { EnteteV2 } from './EnteteV2';

test('each action keeps its button, its spoken name and its figure', async () => {
  const onPress = jest.fn();
  const action = { icone: 'options-outline', onPress };
  await render(
    <ThemeProvider>
      <EnteteV2
        actions={[
          { ...action, libelle: 'Filtrer', libelleA11y: 'Filtrer, 120 filtres', compte: 120 },
          { ...action, libelle: 'Trier', compte: 0 },
        ]}
        titre="Mes paris"
      />
    </ThemeProvider>,
  );
  expect(screen.getByRole('header', { name: 'Mes paris' })).toBeTruthy();
  expect(screen.queryByTestId('entete-v2-retour')).toBeNull();
  expect(screen.getByText('99+')).toBeTruthy();
  expect(screen.queryByText('0')).toBeNull();
  await userEvent.press(screen.getByRole('button', { name: 'Filtrer, 120 filtres' }));
  await userEvent.press(screen.getByRole('button', { name: 'Trier' }));
  expect(onPress).toHaveBeenCalledTimes(2);
});
