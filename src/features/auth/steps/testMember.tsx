import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { AxiosAdapter } from 'axios';
import type { ComponentType, ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { apiClient } from '#/core/api/apiClient';
import { queryClient } from '#/core/cache/queryClient';
import type { Routes } from '#/core/navigation/navigationRef';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { AuthProvider } from '#/features/auth/AuthProvider';
import type { AuthUser } from '#/features/auth/session';
import { answers, settle } from '#/features/auth/testGuest';
import { stored as secrets } from '#/platform/secureStore/fake';

// A signed-in member's side of the app for tests, restored as after a start. The server's answers are given.

// A form with a file isn't looked into.
const answer = apiClient.defaults.adapter as AxiosAdapter;
apiClient.defaults.adapter = (config) =>
  answer(typeof config.data === 'string' ? config : { ...config, data: undefined });

export const membre: AuthUser = { id: 'm1', username: 'noor', balance: 500_000 };

function signIn(user: AuthUser) {
  secrets.set('zebrolan_auth_token', 'a.b.c');
  secrets.set('zebrolan_refresh_token', 'r');
  secrets.set('zebrolan_user', JSON.stringify(user));
  if (!answers.has('GET /auth/me')) answers.set('GET /auth/me', { body: user });
}

export async function renderForMember(element: ReactNode, user = membre) {
  signIn(user);
  await render(
    <SafeAreaProvider>
      <QueryClientProvider client={queryClient}>
        <ThemeProvider>
          <AuthProvider>{element}</AuthProvider>
        </ThemeProvider>
      </QueryClientProvider>
    </SafeAreaProvider>,
  );
  await settle();
}

const Stack = createNativeStackNavigator<Routes>();
const Rien = () => null;
const ETAPES = ['Username', 'StartingBalance', 'FirstBet', 'NotificationsPrimer', 'MainFlow'] as const;

/** One onboarding step; those after it are empty. */
export async function ouvrirEtape<Route extends (typeof ETAPES)[number]>(
  route: Route,
  ecran: ComponentType,
  { params, user }: { params?: Routes[Route]; user?: AuthUser } = {},
) {
  const navigation = createNavigationContainerRef<Routes>();
  await renderForMember(
    <NavigationContainer initialState={{ routes: [{ name: route, params }] }} ref={navigation}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        {ETAPES.map((name) => (
          <Stack.Screen component={name === route ? ecran : Rien} key={name} name={name} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
    user,
  );
  return navigation;
}

/** Presses a button of an open alert. */
export async function repondre(libelle: string) {
  const bouton = screen.getAllByRole('button', { name: libelle }).at(-1);
  if (!bouton) throw new Error(`Nothing says ${libelle}.`);
  await fireEvent.press(bouton);
  await settle();
}
