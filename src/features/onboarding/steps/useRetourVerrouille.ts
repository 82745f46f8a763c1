import { useEffect } from 'react';
import { BackHandler } from 'react-native';
import { useAuPremierPlan } from '#/design/motion/useAuPremierPlan';

const retenir = () => true;

/** Keeps the back button of the phone from leading into a step that is done. */
export function useRetourVerrouille() {
  const premierPlan = useAuPremierPlan();
  useEffect(() => {
    if (!premierPlan) return;
    const abonnement = BackHandler.addEventListener('hardwareBackPress', retenir);
    return () => abonnement.remove();
  }, [premierPlan]);
}
