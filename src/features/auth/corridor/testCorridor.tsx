import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { QueryClientProvider } from '@tanstack/react-query';
import { render } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { queryClient } from '#/core/cache/queryClient';
import type { Routes } from '#/core/navigation/navigationRef';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { settle } from '#/features/auth/testGuest';

const Stack = createNativeStackNavigator<Routes>();
const Rien = () => null;
const ROUTES = ['Welcome', 'Interests', 'ZarnelReveal', 'EmailSignup', 'OtpVerify'] as const;

/** Walks up to one screen of the corridor; its neighbours are empty. */
export async function marcherJusqua(route: (typeof ROUTES)[number], ecran: ComponentType) {
  const navigation = createNavigationContainerRef<Routes>();
  const routes = ROUTES.slice(0, ROUTES.indexOf(route) + 1).map((name) => ({ name }));
  await render(
    <SafeAreaProvider>
      <QueryClientProvider client={queryClient}>
        <ThemeProvider>
          <NavigationContainer initialState={{ routes }} ref={navigation}>
            <Stack.Navigator>
              {ROUTES.map((name) => (
                <Stack.Screen component={name === route ? ecran : Rien} key={name} name={name} />
              ))}
            </Stack.Navigator>
          </NavigationContainer>
        </ThemeProvider>
      </QueryClientProvider>
    </SafeAreaProvider>,
  );
  await settle(1000);
  return navigation;
}
