import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import { enableFreeze } from 'react-native-screens';
import { answerRequests } from '#/core/api/testAnswers';
import { queryKeys } from '#/core/cache/queryKeys';
import { memberOf, newClient } from '#/core/session/testMember';
import { setAppPhase } from '#/platform/appState/fake';
import { useDiscoverSuggested } from './discovery/discoveryQueries';
import { useReadWhenOld } from './useReadWhenOld';

const Tab = createBottomTabNavigator();
const Elsewhere = () => null;
function Profile() {
  useReadWhenOld(useDiscoverSuggested());
  return null;
}

test('suggestions that stay mounted are read again for their age, and not after a follow', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation();
  enableFreeze(true);
  let asked = 0;
  answerRequests(({ url }) => {
    if (url?.endsWith('/suggested')) asked += 1;
    return { body: [] };
  });
  const client = newClient();
  const Member = memberOf(client);
  const ref = createNavigationContainerRef();
  await render(
    <Member>
      <NavigationContainer ref={ref}>
        <Tab.Navigator screenOptions={{ freezeOnBlur: true }}>
          <Tab.Screen component={Profile} name="Profile" />
          <Tab.Screen component={Elsewhere} name="Elsewhere" />
        </Tab.Navigator>
      </NavigationContainer>
    </Member>,
  );
  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  const go = async (to: string) => {
    await act(async () => (ref.navigate as (to: string) => void)(to));
    await wait(1000);
  };
  await wait(1000);
  await go('Elsewhere');
  void client.invalidateQueries({ queryKey: queryKeys.discover.all, refetchType: 'none' });
  await go('Profile');
  expect(asked).toBe(1);
  await go('Elsewhere');
  await wait(300_000);
  expect(asked).toBe(1);
  await go('Profile');
  expect(asked).toBe(2);
  await wait(300_000);
  await act(async () => setAppPhase('active'));
  await wait(1000);
  expect(asked).toBe(3);
});
