import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { NavigationBar } from 'expo-navigation-bar';
import { ForcedDarkTheme } from '#/design/theme/subThemes';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { CouloirSombre } from '#/ui/corridor/CouloirSombre';
import { ScreenStatusBar } from './ScreenStatusBar';

jest.mock('expo-navigation-bar', () => ({ NavigationBar: jest.fn(() => null) }));

const Stack = createNativeStackNavigator();
const Event = () => <ScreenStatusBar style="light" />;
const Status = () => (
  <ForcedDarkTheme>
    <ScreenStatusBar style="light" />
  </ForcedDarkTheme>
);

test("the system's buttons lie on the ground of the page in front, whatever its picture and the page below", async () => {
  const ref = createNavigationContainerRef();
  const app = (isLocked: boolean) => (
    <ThemeProvider>
      {isLocked && <CouloirSombre>{null}</CouloirSombre>}
      <NavigationContainer ref={ref}>
        <Stack.Navigator>
          <Stack.Screen component={Event} name="Event" />
          <Stack.Screen component={Status} name="Status" />
        </Stack.Navigator>
      </NavigationContainer>
    </ThemeProvider>
  );
  const { rerender } = await render(app(false));
  const ink = () => jest.mocked(NavigationBar).mock.lastCall?.[0].style;
  expect(ink()).toBe('dark');
  await act(async () => ref.dispatch(StackActions.push('Status')));
  expect(ink()).toBe('light');
  await act(async () => ref.goBack());
  expect(ink()).toBe('dark');
  await rerender(app(true));
  expect(ink()).toBe('light');
});
