import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { enableFreeze } from 'react-native-screens';
import { createStore, useStore } from '#/core/createStore';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import '#/i18n/i18n';
import { AppAlertHost } from './AppAlertHost';
import { useLeaveQuestion } from './useLeaveQuestion';

const Stack = createNativeStackNavigator();
const Other = () => null;

const saving = createStore(false);

function Form() {
  const isSaving = useStore(saving);
  const words = { titre: 'Abandonner ?', phrase: '', annuler: 'Annuler', confirmer: 'Abandonner' };
  useLeaveQuestion({ isHeld: true, isSaving, ...words });
  return null;
}

test.each([
  ['far beneath', false],
  ['whose saving has ended far beneath', true],
])('a form %s asks before a jump over it, and lets go once it was answered', async (_which, isSaving) => {
  enableFreeze(true);
  saving.set(isSaving);
  const ref = createNavigationContainerRef();
  await render(
    <ThemeProvider>
      <NavigationContainer ref={ref}>
        <Stack.Navigator screenOptions={{ freezeOnBlur: true }}>
          <Stack.Screen component={Other} name="Tabs" />
          <Stack.Screen component={Form} name="Form" />
          <Stack.Screen component={Other} name="Profile" />
          <Stack.Screen component={Other} name="Ranking" />
        </Stack.Navigator>
      </NavigationContainer>
      <AppAlertHost />
    </ThemeProvider>,
  );
  for (const name of ['Form', 'Profile', 'Ranking']) await act(async () => ref.dispatch(StackActions.push(name)));
  // The page is frozen a moment after it was covered twice.
  await act(() => new Promise((frozen) => setTimeout(frozen, 50)));
  await act(async () => saving.set(false));
  const jump = () => act(async () => ref.dispatch(StackActions.popToTop()));

  await jump();
  await jump();
  await fireEvent.press(screen.getByRole('button', { name: 'Annuler' }));
  expect(screen.queryByRole('button')).toBeNull();
  expect(ref.getCurrentRoute()?.name).toBe('Ranking');
  await jump();
  await fireEvent.press(screen.getByRole('button', { name: 'Abandonner' }));
  expect(ref.getCurrentRoute()?.name).toBe('Tabs');
});
