import { useRef } from 'react';
import { useAppNavigation } from '#/core/navigation/navigationRef';
import { useAuth } from '#/features/auth/useAuth';

const ACCUEIL = { routes: [{ name: 'MainTabs', params: { tab: 'Home' } }] };

/** Ends the onboarding, once: behind it are the tabs, and no way back. */
export function useFinDeParcours() {
  const navigation = useAppNavigation();
  const { definirEtapeOnboarding } = useAuth();
  const finie = useRef(false);
  return () => {
    if (finie.current) return;
    finie.current = true;
    definirEtapeOnboarding(null);
    navigation.reset({ index: 0, routes: [{ name: 'MainFlow', state: ACCUEIL }] });
  };
}
