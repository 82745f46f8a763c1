import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import type { ViewStyle } from 'react-native';
import { getAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import '#/i18n/i18n';
import { setSystemSetting } from '#/platform/accessibility/fake';
import { NavBarVisibilityProvider, useNavBarVisibility } from '#/ui/navBar/NavBarVisibility';
import { SpeedDialFab } from './SpeedDialFab';

const onPress = jest.fn();
const onCroix = jest.fn();
const ACTIONS = [{ id: 'publier', label: 'Publier', icon: 'create-outline', onPress }];
const barre: { masquage?: SharedValue<number> } = {};
const masquage = () => barre.masquage?.get();

function Barre() {
  const { masquage } = useNavBarVisibility();
  useEffect(() => {
    barre.masquage = masquage;
  }, [masquage]);
  return null;
}
const dial = (props?: Partial<Parameters<typeof SpeedDialFab>[0]>) => (
  <ThemeProvider>
    <NavBarVisibilityProvider>
      <Barre />
      <SpeedDialFab accessibilityLabel="Actions" actions={ACTIONS} {...props} />
    </NavBarVisibilityProvider>
  </ThemeProvider>
);

// In steps: what a drawing sets going starts after it.
async function passer(ms: number) {
  for (let passe = 0; passe < ms; passe += 50) await act(() => jest.advanceTimersByTimeAsync(50));
}
const fenetre = () => screen.queryByTestId('speed-dial-eventail');
const style = (view: unknown) => (getAnimatedStyle as unknown as (view: unknown) => ViewStyle)(view);
async function ouvrir() {
  await fireEvent.press(screen.getByTestId('speed-dial-fab'));
  await fireEvent(screen.getByTestId('speed-dial-eventail'), 'layout', {
    nativeEvent: { layout: { width: 200, height: 300 } },
  });
  await passer(700);
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => act(() => setSystemSetting('reduceMotion', false)));

test('the window grows once it is shown and measured, and leaves once it has closed', async () => {
  await render(dial());
  await fireEvent.press(screen.getByTestId('speed-dial-fab'));
  await passer(500);
  expect(style(fenetre()).opacity).toBe(0);
  await fireEvent(screen.getByTestId('speed-dial-eventail'), 'layout', {
    nativeEvent: { layout: { width: 200, height: 300 } },
  });
  await passer(700);
  expect(style(fenetre()).opacity).toBe(1);
  await fireEvent.press(screen.getByRole('button', { name: 'Fermer' }));
  await passer(100);
  expect(fenetre()).toBeTruthy();
  await passer(200);
  expect(fenetre()).toBeNull();
});

test('asked back while it closes, it stays, whatever the first closing reports later', async () => {
  await render(dial());
  await ouvrir();
  await fireEvent.press(screen.getByTestId('speed-dial-croix'));
  await passer(50);
  await fireEvent.press(screen.getByTestId('speed-dial-croix'));
  await passer(1000);
  expect(style(fenetre()).opacity).toBe(1);
});

test('an action runs when the window has gone', async () => {
  await render(dial());
  await ouvrir();
  onPress.mockImplementation(() => expect(fenetre()).toBeNull());
  await fireEvent.press(screen.getByRole('button', { name: 'Publier' }));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('the bar leaves while the window is open, and the button stays where it was', async () => {
  await render(dial());
  const place = () => {
    const bouton = screen.getByTestId('speed-dial-colonne');
    return (style(bouton).transform as unknown as [{ translateY: number }])[0].translateY;
  };
  await act(() => barre.masquage?.set(0.5));
  await ouvrir();
  expect(masquage()).toBe(1);
  expect(place()).toBe(30);
  await fireEvent.press(screen.getByTestId('speed-dial-croix'));
  await passer(600);
  expect(masquage()).toBe(0);

  await ouvrir();
  expect(place()).toBe(0);
  await screen.unmount();
  expect(masquage()).toBe(0);
});

test('with less motion it is there at once, and gone at once', async () => {
  setSystemSetting('reduceMotion', true);
  await render(dial());
  await ouvrir();
  expect(style(fenetre()).opacity).toBe(1);
  await fireEvent.press(screen.getByTestId('speed-dial-croix'));
  expect(fenetre()).toBeNull();
  expect(masquage()).toBe(0);
});

test('as a cross it ends what is going on and opens nothing', async () => {
  await render(dial({ croix: true, croixAccessibilityLabel: 'Quitter la recherche', onCroix }));
  await fireEvent.press(screen.getByRole('button', { name: 'Quitter la recherche' }));
  expect(onCroix).toHaveBeenCalledTimes(1);
  expect(fenetre()).toBeNull();
});
