import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentProps } from 'react';
import type { Routes } from '#/core/navigation/navigationRef';
import { useAuth } from '#/features/auth/useAuth';
import { cleDeLaRacine, routeDeDepart } from './rootRoute';
import { guestScreens, memberScreens, sharedScreens } from './screens';
import { transitions } from './transitions';
import { usePrefetchCriticalData } from './usePrefetchCriticalData';

const Stack = createNativeStackNavigator<Routes>();

const screenOptions: NativeStackNavigationOptions = { headerShown: false, ...transitions.SlideFromRight };

type MakeRouter = NonNullable<ComponentProps<typeof Stack.Navigator>['UNSTABLE_router']>;

/** Without this, a page that both roots know would survive the change, alone and with no way on. */
const startAfresh: MakeRouter = (router) => ({
  ...router,
  getStateForRouteNamesChange: (_state, options) => router.getInitialState(options),
});

/** The one stack under the tabs and above them. A sign-in or sign-out builds it anew. */
export function AppNavigator() {
  const { isAuthenticated, etapeOnboarding } = useAuth();
  usePrefetchCriticalData();
  const screens = { ...sharedScreens, ...(isAuthenticated ? memberScreens : guestScreens) };
  const cle = cleDeLaRacine(isAuthenticated);
  return (
    <Stack.Navigator
      key={cle}
      initialRouteName={routeDeDepart(isAuthenticated, etapeOnboarding)}
      screenOptions={screenOptions}
      UNSTABLE_router={startAfresh}
    >
      {Object.entries(screens).map(([name, { getComponent, options }]) => (
        <Stack.Screen key={name} name={name as keyof Routes} getComponent={getComponent} options={options} />
      ))}
    </Stack.Navigator>
  );
}
