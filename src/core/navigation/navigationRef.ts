import { createNavigationContainerRef, useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

/**
 * Each feature declares its routes with their parameters beside its screens:
 *
 *   declare global { namespace ReactNavigation { interface RootParamList { EventDetail: { eventId: string } } } }
 */
export type Routes = { [Route in keyof ReactNavigation.RootParamList]: ReactNavigation.RootParamList[Route] };

/**
 * The navigation from outside any screen. A leaf: it imports no screen. A sign-in and a sign-out build it anew: a
 * listener added while screens stand goes with them, so add it again when `isAuthenticated` changes.
 */
export const navigationRef = createNavigationContainerRef<Routes>();

/** The navigation of the screen that asks, with all that a stack can do. */
export const useAppNavigation = () => useNavigation<NativeStackNavigationProp<Routes>>();
