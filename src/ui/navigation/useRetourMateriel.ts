import { useEffect } from 'react';
import { BackHandler } from 'react-native';
import { useAuPremierPlan } from '#/design/motion/useAuPremierPlan';

/** Gives the back button of the phone to `fermer` for as long as `tenu` holds, and no other screen is on top. */
export function useRetourMateriel(tenu: boolean, fermer: () => void) {
  const retient = useAuPremierPlan() && tenu;
  useEffect(() => {
    if (!retient) return;
    const abonnement = BackHandler.addEventListener('hardwareBackPress', () => {
      fermer();
      return true;
    });
    return () => abonnement.remove();
  }, [retient, fermer]);
}
