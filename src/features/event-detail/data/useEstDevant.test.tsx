import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, waitFor } from '@testing-library/react-native';
import { useEffect } from 'react';
import { enableFreeze } from 'react-native-screens';
import { memberOf, newClient } from '#/core/session/testMember';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { EventDetailScreen } from '#/features/event-detail/EventDetailScreen';
import { answers } from '#/features/events/testServer';
import { useEstDevant, usePasserDevant } from './useEstDevant';

const Stack = createNativeStackNavigator();
const joined = new Set<string>();

function Chat() {
  usePasserDevant('a');
  const devant = useEstDevant('a');
  useEffect(() => {
    if (!devant) return;
    joined.add('a');
    return () => void joined.delete('a');
  }, [devant]);
  return null;
}

const Profile = () => null;

test('another event takes the place of this one while it still loads, though this page is frozen by then', async () => {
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
            <Stack.Screen component={Profile} name="Profile" />
            <Stack.Screen component={EventDetailScreen as never} name="EventDetail" />
          </Stack.Navigator>
        </NavigationContainer>
      </ThemeProvider>
    </Member>,
  );
  const go = (...to: unknown[]) => act(async () => (ref.navigate as (...to: unknown[]) => void)(...to));
  await go('Profile');
  expect(joined.size).toBe(1);
  await go('EventDetail', { eventId: 'b' });
  await waitFor(() => expect(joined.size).toBe(0));
});
