import { render, screen, userEvent } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { CLAIR, SOMBRE } from '#/design/tokens/colorSets';
import '#/i18n/i18n';
import RefonteCatalogueScreen from './RefonteCatalogueScreen';

test('the catalogue starts light and follows its own switch', async () => {
  await render(<RefonteCatalogueScreen />, { wrapper: ThemeProvider });
  const fond = () => StyleSheet.flatten(screen.getByTestId('catalogue-racine').props.style).backgroundColor;
  expect(fond()).toBe(CLAIR.page);
  await userEvent.press(screen.getByTestId('mode-sombre'));
  expect(fond()).toBe(SOMBRE.page);
});
