/*
 * Checks which of its two callbacks Feuille calls for each way out when both are given.
 */
import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import '#/i18n/i18n';
import { TexteR } from '#/ui/text/TexteR';
import { Feuille } from './Feuille';

test('with a step behind it, the sheet goes back from its button and the phone, and closes on its backdrop', async () => {
  const onClose = jest.fn();
  const onRetour = jest.fn();
  await render(
    <ThemeProvider>
      <Feuille onClose={onClose} onRetour={onRetour} titre="Ta mise" visible>
        <TexteR>contenu</TexteR>
      </Feuille>
    </ThemeProvider>,
  );
  // The back button takes the place of the close button, so the two are not shown together.
  expect(screen.queryByRole('button', { name: 'Fermer' })).toBeNull();
  await userEvent.press(screen.getByRole('button', { name: 'Retour' }));
  // The escape gesture of a screen reader must also go one step back, which brings the count to
  // two.
  await fireEvent(screen.getByTestId('feuille-glissade'), 'accessibilityEscape');
  expect(onRetour).toHaveBeenCalledTimes(2);
  await userEvent.press(screen.getByTestId('feuille-voile', { includeHiddenElements: true }));
  expect(onClose).toHaveBeenCalledTimes(1);
});
