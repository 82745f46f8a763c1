import { type BottomTabBarProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { type RouteProp, useFocusEffect, useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { StatusBar } from 'expo-status-bar';
import { Fragment, type ReactElement } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import type { MainFlowRoutes } from '#/app/navigation/routes';
import { usePreload } from '#/core/navigation/doors';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { NavBarVisibilityProvider, useNavBarVisibility } from '#/ui/navBar/NavBarVisibility';
import { ScrollToTopProvider } from '#/ui/navBar/scrollToTop';
import { TabRequestContext } from './TabRequestContext';
import { ClassementTab, HomeTab, ProfileTab, preloadTabs, SocialTab, WalletTab } from './tabPages';
import { estOnglet } from './tabs';
import { ZuvTabBar } from './ZuvTabBar';

const Tabs = createBottomTabNavigator();

const tabBar = (props: BottomTabBarProps) => <ZuvTabBar {...props} />;

/** A page is made anew for another language: what it has written by itself, such as a percentage, stays as it was. */
const InLanguage = ({ children }: { children: ReactElement }) => (
  <Fragment key={useTranslation().i18n.language}>{children}</Fragment>
);

const screenLayout = ({ children }: { children: ReactElement }) => <InLanguage>{children}</InLanguage>;

function SwipeableTabNavigatorInner() {
  const navigation = useNavigation<NativeStackNavigationProp<MainFlowRoutes, 'MainTabs'>>();
  const { tab, ongletParams } = useRoute<RouteProp<MainFlowRoutes, 'MainTabs'>>().params ?? {};
  const { page, sombre } = useRefonteV2();
  const { reposer } = useNavBarVisibility();
  useFocusEffect(reposer);
  usePreload(preloadTabs);

  const clearRequestedTab = () => navigation.setParams({ tab: undefined, ongletParams: undefined });
  return (
    <View style={{ flex: 1, backgroundColor: page }}>
      <StatusBar style={sombre ? 'light' : 'dark'} />
      <TabRequestContext value={{ requestedTab: tab, ongletParams, clearRequestedTab }}>
        <Tabs.Navigator
          initialRouteName={estOnglet(tab) ? tab : 'Home'}
          backBehavior="firstRoute"
          screenLayout={screenLayout}
          tabBar={tabBar}
          screenOptions={{
            headerShown: false,
            lazy: true,
            freezeOnBlur: true,
            animation: 'none',
            sceneStyle: { backgroundColor: page },
          }}
        >
          <Tabs.Screen name="Home" component={HomeTab} />
          <Tabs.Screen name="Social" component={SocialTab} />
          <Tabs.Screen name="Classement" component={ClassementTab} />
          <Tabs.Screen name="Wallet" component={WalletTab} />
          <Tabs.Screen name="Profile" component={ProfileTab} />
        </Tabs.Navigator>
      </TabRequestContext>
    </View>
  );
}

/** The five tabs with what they share: the bar's visibility, and what a tap on the shown tab does. */
export const SwipeableTabNavigator = () => (
  <ScrollToTopProvider>
    <NavBarVisibilityProvider>
      <SwipeableTabNavigatorInner />
    </NavBarVisibilityProvider>
  </ScrollToTopProvider>
);
