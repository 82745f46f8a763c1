import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { centimesToZuv } from '#/core/format/currency';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { useUserId } from '#/features/auth/useAuth';
import { MIN_BET_AMOUNT } from '#/features/betting/rules/stakes';
import { EnTeteCouloir } from '#/features/onboarding/corridor/kit/EnTeteCouloir';
import { ONBOARDING_GAUGE_TOTAL, ONBOARDING_STEP } from '#/features/onboarding/corridor/steps';
import { useRetourVerrouille } from '#/features/onboarding/steps/useRetourVerrouille';
import { useVersLesNotifications } from '#/features/onboarding/steps/useVersLesNotifications';
import { avecCouloirSombre } from '#/ui/corridor/CouloirSombre';
import { deriveCamps } from './camps';
import { PariPropose } from './PariPropose';
import type { Offre } from './reprendreOuChercher';
import { RechercheEnCours, SansEvenement } from './SansEvenement';
import { oublierTentative } from './tentative';
import { useOffre } from './useOffre';

/** A bet that arrived while the app was closed is confirmed now. */
function useConfirmation(offre: Offre | undefined, userId: string) {
  const versLesNotifications = useVersLesNotifications();
  const confirmer = useEffectEvent(({ event, reprise }: Offre) => {
    const camp = event && deriveCamps(event).camps.find(({ issue }) => issue === reprise?.issue);
    versLesNotifications({ stakeZuv: centimesToZuv(MIN_BET_AMOUNT), campName: camp?.nom ?? '' });
    oublierTentative(userId);
  });
  useEffect(() => {
    if (offre?.place) confirmer(offre);
  }, [offre]);
}

function Etape() {
  const userId = useUserId() ?? '';
  const { offre, recharger } = useOffre(userId);
  const versLesNotifications = useVersLesNotifications();
  useConfirmation(offre, userId);
  if (!offre || offre.place) return <RechercheEnCours />;
  const { event, panne, reprise, campVoulu } = offre;
  if (!event) {
    const passer = () => {
      oublierTentative(userId);
      versLesNotifications();
    };
    return <SansEvenement onPasser={passer} onReessayer={() => recharger()} panne={panne} />;
  }
  return (
    <PariPropose
      campVoulu={campVoulu}
      event={event}
      key={event.id}
      onEvenementFerme={() => recharger(event.id)}
      reprise={reprise}
    />
  );
}

/** A real bet of the smallest stake, or none. */
function Ecran() {
  const { page } = useRefonteV2();
  const { top } = useSafeAreaInsets();
  useRetourVerrouille();
  return (
    <View style={[styles.page, { backgroundColor: page, paddingTop: top }]} testID="first-bet-screen">
      <EnTeteCouloir etape={ONBOARDING_STEP.firstBet} total={ONBOARDING_GAUGE_TOTAL} />
      <Etape />
    </View>
  );
}

export const FirstBetScreen = avecCouloirSombre(Ecran);

const styles = StyleSheet.create({ page: { flex: 1 } });
