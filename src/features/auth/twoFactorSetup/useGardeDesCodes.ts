import { type NavigationAction, usePreventRemove } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useAppNavigation } from '#/core/navigation/navigationRef';

/** Keeps the member on a screen while it shows backup codes, until they say that they want to leave. */
export function useGardeDesCodes(codesVisibles: boolean) {
  const navigation = useAppNavigation();
  const [retenue, setRetenue] = useState<NavigationAction | null>(null);
  const [permis, setPermis] = useState(false);
  usePreventRemove(codesVisibles && !permis, ({ data }) => setRetenue(data.action));

  useEffect(() => {
    if (!codesVisibles) return;
    navigation.setOptions({ gestureEnabled: false });
    return () => navigation.setOptions({ gestureEnabled: true });
  }, [codesVisibles, navigation]);

  return {
    visible: retenue !== null,
    onRester: () => setRetenue(null),
    onQuitter: () => {
      setRetenue(null);
      setPermis(true);
      // The same action goes through now: it carries the mark of the screen that held it.
      if (retenue) navigation.dispatch(retenue);
    },
  };
}
