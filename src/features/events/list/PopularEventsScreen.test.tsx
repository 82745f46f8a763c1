import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import type { Routes } from '#/core/navigation/navigationRef';
import { memberOf, newClient } from '#/core/session/testMember';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { askedOf } from '#/features/events/testServer';
import '#/i18n/i18n';
import { PopularEventsScreen } from './PopularEventsScreen';

const Stack = createNativeStackNavigator<Routes>();
const settle = () => act(() => jest.advanceTimersByTimeAsync(1000));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a link to a subject is followed also while the list is open', async () => {
  const navigation = createNavigationContainerRef<Routes>();
  const Member = memberOf(newClient());
  await render(
    <Member>
      <SafeAreaProvider>
        <ThemeProvider>
          <NavigationContainer ref={navigation}>
            <Stack.Navigator>
              <Stack.Screen component={PopularEventsScreen} name="PopularEvents" />
            </Stack.Navigator>
          </NavigationContainer>
        </ThemeProvider>
      </SafeAreaProvider>
    </Member>,
  );
  await settle();
  await act(async () => navigation.navigate('PopularEvents', { category: 'sport' }));
  await settle();
  expect(screen.getAllByTestId('events-screen')).toHaveLength(1);
  expect(askedOf('/events').map(({ thematic }) => thematic)).toContain('SPORT');
});
