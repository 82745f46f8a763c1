import { useEffect } from 'react';
import { BackHandler } from 'react-native';

/** Gives the back button of the phone to `fermer` for as long as `tenu` holds. */
export function useRetourMateriel(tenu: boolean, fermer: () => void) {
  useEffect(() => {
    if (!tenu) return;
    const abonnement = BackHandler.addEventListener('hardwareBackPress', () => {
      fermer();
      return true;
    });
    return () => abonnement.remove();
  }, [tenu, fermer]);
}
