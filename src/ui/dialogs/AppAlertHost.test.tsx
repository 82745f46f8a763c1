import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Alert } from 'react-native';
import { purgerEtatsDeSession } from '#/core/session/purge';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import '#/i18n/i18n';
import { noteTouch } from '#/ui/touch/tapRun';
import { AppAlertHost } from './AppAlertHost';
import { showAlert } from './showAlert';
import { tonsDesBoutons } from './tonsDesBoutons';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.runOnlyPendingTimers());

const defaut = {};
const cancel = { style: 'cancel' } as const;
const destructive = { style: 'destructive' } as const;

test.each([
  [[defaut], 'encre'],
  [[cancel, defaut], 'neutre encre'],
  [[cancel, destructive], 'neutre encre'],
  [[defaut, destructive], 'neutre encre'],
  [[defaut, defaut], 'neutre neutre'],
  [[defaut, defaut, cancel], 'neutre neutre neutre'],
  [[defaut, destructive, cancel], 'neutre encre neutre'],
])('buttons %j are %s', (boutons, tons) => expect(tonsDesBoutons(boutons).join(' ')).toBe(tons));

const montrer = async (dessous?: ReactNode) => {
  await render(
    <ThemeProvider>
      {dessous}
      <AppAlertHost />
    </ThemeProvider>,
  );
};
const alerter = (...demande: Parameters<typeof showAlert>) => act(async () => showAlert(...demande));
const appuyer = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const retour = () => fireEvent(screen.getByRole('header').parent?.parent?.parent as never, 'requestClose');

test('alerts go with the session that raised them', async () => {
  await montrer();
  await alerter('Bloquer awa ?');
  await act(async () => purgerEtatsDeSession());
  expect(screen.queryByRole('header')).toBeNull();
});

test('alerts wait for one another, those that an answer raises too', async () => {
  await montrer();
  await act(async () => {
    showAlert('Quitter la ligue ?', '', [
      { text: 'Rester', style: 'cancel' },
      { text: 'Quitter', onPress: () => showAlert('Ligue quittée') },
    ]);
    showAlert('Paris fermés', undefined, []);
  });
  await appuyer('Quitter');
  expect(screen.getByRole('header')).toHaveTextContent('Paris fermés');
  await appuyer('OK');
  expect(screen.getByRole('header')).toHaveTextContent('Ligue quittée');
  await appuyer('OK');
  expect(screen.queryByRole('header')).toBeNull();
});

test('an alert takes no press until it has been seen for a moment, nor the rest of a run that began before', async () => {
  const attendre = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  const garde = () => screen.queryByTestId('garde-d-arrivee');
  await montrer();
  await act(async () => {
    showAlert('Un');
    showAlert('Deux');
  });
  await attendre(600);
  expect(garde()).toBeNull();
  await appuyer('OK');
  await attendre(440);
  noteTouch(200, 400, performance.now());
  await fireEvent(screen.getByTestId('garde-d-arrivee'), 'touchStart');
  await attendre(160);
  expect(garde()).toBeNull();
  // A browser clicks on what lies there when the finger is lifted.
  await appuyer('OK');
  expect(screen.getByRole('header')).toHaveTextContent('Deux');
  await attendre(400);
  noteTouch(200, 400, performance.now());
  await appuyer('OK');
  expect(screen.queryByRole('header')).toBeNull();
});

test('the back button leaves without an answer, unless one is needed', async () => {
  const onPress = jest.fn();
  await montrer();
  await alerter('Un', undefined, [{ text: 'Non', style: 'cancel', onPress }]);
  await retour();
  expect(screen.queryByRole('header')).toBeNull();
  await alerter('Deux', undefined, [{ text: 'Oui', onPress }], { cancelable: false });
  await retour();
  expect(screen.getByRole('header')).toHaveTextContent('Deux');
  expect(onPress).not.toHaveBeenCalled();
});

test('before anyone draws alerts, the phone shows its own', () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation();
  showAlert('Titre', 'Message', undefined, { cancelable: false });
  expect(alert).toHaveBeenCalledWith('Titre', 'Message', undefined, { cancelable: false });
});
