import { type BottomTabBarProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Pressable, View } from 'react-native';
import { ScrollToTopProvider, useRegisterDoubleTap, useRegisterScrollToTop } from '#/ui/navBar/scrollToTop';
import { ONGLETS } from './tabs';
import { useTabPresses } from './useTabPresses';

const Tabs = createBottomTabNavigator<Record<string, undefined>>();
const navigation = createNavigationContainerRef<Record<string, undefined>>();
const heard: string[] = [];

const Page = () => <View />;

function Profil() {
  useRegisterScrollToTop('profile', () => heard.push('profile: top'));
  return <View />;
}

function Social() {
  useRegisterScrollToTop('social', () => heard.push('social: top'));
  useRegisterDoubleTap('social', () => heard.push('social: double'));
  return <View />;
}

const PAGES: Record<string, () => React.ReactNode> = { Profile: Profil, Social };

function Bar(props: BottomTabBarProps) {
  const { currentPage, onTabPress } = useTabPresses(props);
  return ONGLETS.map(({ route, testID }, index) => (
    <Pressable
      accessibilityState={{ selected: index === currentPage }}
      key={route}
      onPress={() => onTabPress(index)}
      testID={testID}
    />
  ));
}

const press = (tab: string) => fireEvent.press(screen.getByTestId(`nav-tab-${tab}`));
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const shown = () => navigation.getCurrentRoute()?.name;

beforeEach(async () => {
  jest.useFakeTimers();
  heard.length = 0;
  await render(
    <ScrollToTopProvider>
      <NavigationContainer ref={navigation}>
        <Tabs.Navigator screenOptions={{ headerShown: false }} tabBar={(props) => <Bar {...props} />}>
          {ONGLETS.map(({ route }) => (
            <Tabs.Screen
              component={PAGES[route] ?? Page}
              key={route}
              listeners={{ tabPress: (event) => route === 'Classement' && event.preventDefault() }}
              name={route}
            />
          ))}
        </Tabs.Navigator>
      </NavigationContainer>
    </ScrollToTopProvider>,
  );
});
afterEach(() => jest.useRealTimers());

test('the bar answers before the page changes, and only the last of quick presses counts', async () => {
  await press('wallet');
  await press('profile');
  expect(screen.getByTestId('nav-tab-profile')).toBeSelected();
  expect(shown()).toBe('Home');
  await wait(20);
  expect(shown()).toBe('Profile');
  expect(screen.getByTestId('nav-tab-profile')).toBeSelected();
});

test('a press on the tab that is shown scrolls it to its top, later where a second press means something else', async () => {
  await press('profile');
  await wait(500);
  await press('profile');
  expect(heard).toEqual(['profile: top']);

  await press('social');
  await wait(500);
  await press('social');
  await wait(299);
  expect(heard).toHaveLength(1);
  await wait(1);
  expect(heard).toEqual(['profile: top', 'social: top']);
});

test('two quick presses are one of a kind, from another tab too', async () => {
  await press('social');
  await wait(100);
  await press('social');
  expect(shown()).toBe('Social');
  await wait(1000);
  await press('social');
  await wait(100);
  await press('social');
  await wait(1000);
  expect(heard).toEqual(['social: double', 'social: double']);
});

test('a tab that refuses the press is not opened', async () => {
  await press('classement');
  await wait(500);
  expect(screen.getByTestId('nav-tab-home')).toBeSelected();
  expect(shown()).toBe('Home');
});
