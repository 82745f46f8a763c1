import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { act, screen } from '@testing-library/react-native';
import { enableFreeze } from 'react-native-screens';
import { HEURE, MINUTE } from '#/core/format/dates';
import { answers, forgetEverything, sent, settle } from '#/features/auth/testGuest';
import { renderForMember } from '#/features/auth/testMemberScreen';
import '#/i18n/i18n';
import { OngletsDuProfil } from './OngletsDuProfil';
import { useOwnFigures } from './useOwnFigures';

const Tab = createBottomTabNavigator();
const Elsewhere = () => null;
function Profile() {
  const { actif } = useOwnFigures('m1');
  return <OngletsDuProfil actif={actif} userId="m1" username="noor" />;
}

beforeEach(() => jest.useFakeTimers());
afterEach(forgetEverything);

test("whoever comes back to their page the next day doesn't see yesterday's figures", async () => {
  enableFreeze(true);
  const ref = createNavigationContainerRef();
  await renderForMember(
    <NavigationContainer ref={ref}>
      <Tab.Navigator screenOptions={{ freezeOnBlur: true }}>
        <Tab.Screen component={Profile} name="Profile" />
        <Tab.Screen component={Elsewhere} name="Elsewhere" />
      </Tab.Navigator>
    </NavigationContainer>,
  );
  const go = async (to: string) => {
    await act(async () => (ref.navigate as (to: string) => void)(to));
    await settle(5000);
  };
  await settle(5000);
  await go('Elsewhere');
  await settle(12 * HEURE);
  sent.length = 0;
  await go('Profile');
  const figures = ['/predictions/leaderboard/devin', '/predictions', '/profile/me', '/missions', '/shop/inventory'];
  expect(sent.map(([route]) => route)).toEqual(expect.arrayContaining(figures.map((path) => `GET ${path}`)));
});

test('a prediction grows older on a page that stays open', async () => {
  const prediction = { id: 'p', eventId: 'e', issue: 'A', result: 'PENDING', createdAt: new Date().toISOString() };
  answers.set('GET /predictions', { body: { data: [prediction], pagination: { total: 1 } } });
  await renderForMember(
    <NavigationContainer>
      <Tab.Navigator>
        <Tab.Screen component={Profile} name="Profile" />
      </Tab.Navigator>
    </NavigationContainer>,
  );
  await settle(5000);
  expect(screen.getByText("à l'instant")).toBeOnTheScreen();
  await settle(5 * MINUTE);
  expect(screen.getByText('il y a 5 min')).toBeOnTheScreen();
});
