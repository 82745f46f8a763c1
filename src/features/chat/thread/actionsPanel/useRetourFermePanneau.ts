import { NavigationContext } from '@react-navigation/native';
import { useContext, useSyncExternalStore } from 'react';
import { useRetourMateriel } from '#/ui/navigation/useRetourMateriel';

/** Outside any navigator nothing can stand on top. */
function useIsOnTop() {
  const navigation = useContext(NavigationContext);
  const subscribe = (tell: () => void) => {
    const stops = [navigation?.addListener('focus', tell), navigation?.addListener('blur', tell)];
    return () => {
      for (const stop of stops) stop?.();
    };
  };
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
}

/** The phone's back button closes an open panel before it leaves the screen. */
export function useRetourFermePanneau(ouvert: boolean, fermer: () => void) {
  useRetourMateriel(useIsOnTop() && ouvert, fermer);
}
