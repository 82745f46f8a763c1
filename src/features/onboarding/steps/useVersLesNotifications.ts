import { useAppNavigation } from '#/core/navigation/navigationRef';
import { useAuth } from '#/features/auth/useAuth';
import { forgetWantedBet } from '#/features/onboarding/corridor/wantedBet';

/** Leads past the first bet, with or without one: behind the next page there is no way back. */
export function useVersLesNotifications() {
  const navigation = useAppNavigation();
  const { definirEtapeOnboarding } = useAuth();
  return (pari?: { stakeZuv: number; campName: string }) => {
    void forgetWantedBet();
    definirEtapeOnboarding('NotificationsPrimer');
    navigation.reset({ index: 0, routes: [{ name: 'NotificationsPrimer', params: pari }] });
  };
}
