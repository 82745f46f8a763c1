import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, waitFor } from '@testing-library/react-native';
import { useEffect } from 'react';
import { enableFreeze } from 'react-native-screens';
import { memberOf, newClient } from '#/core/session/testMember';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { EventDetailScreen } from '#/features/event-detail/EventDetailScreen';
import { answers } from '#/features/events/testServer';
import { tantQueDevant, usePasserDevant } from './devant';

const Stack = createNativeStackNavigator();
const joined = new Set<string>();

function Chat() {
  usePasserDevant('a');
  useEffect(
    () =>
      tantQueDevant('a', () => {
        joined.add('a');
        return () => joined.delete('a');
      }),
    [],
  );
  return null;
}

const Other = () => null;

test('another event takes the place of this one while it still loads, though this page has long been frozen', async () => {
  enableFreeze(true);
  answers.set('/events/b', () => new Promise(() => {}));
  const ref = createNavigationContainerRef();
  const Member = memberOf(newClient());
  await render(
    <Member>
      <ThemeProvider>
        <NavigationContainer ref={ref}>
          <Stack.Navigator>
            <Stack.Screen component={Chat} name="Chat" />
            <Stack.Screen component={Other} name="Profile" />
            <Stack.Screen component={Other} name="Ranking" />
            <Stack.Screen component={EventDetailScreen as never} name="EventDetail" />
          </Stack.Navigator>
        </NavigationContainer>
      </ThemeProvider>
    </Member>,
  );
  const go = (...to: unknown[]) => act(async () => (ref.navigate as (...to: unknown[]) => void)(...to));
  await go('Profile');
  await go('Ranking');
  // The page is frozen a moment after it was covered twice.
  await act(() => new Promise((frozen) => setTimeout(frozen, 50)));
  expect(joined.size).toBe(1);
  await go('EventDetail', { eventId: 'b' });
  await waitFor(() => expect(joined.size).toBe(0));
  await act(async () => ref.dispatch(StackActions.popToTop()));
  await waitFor(() => expect(joined.size).toBe(1));
});
