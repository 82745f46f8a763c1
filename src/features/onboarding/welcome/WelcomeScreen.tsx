import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TEST_IDS } from '#/core/testIds';
import { useAuPremierPlan } from '#/design/motion/useAuPremierPlan';
import { ModeRefonte } from '#/design/theme/ModeRefonte';
import { SOMBRE_V2 } from '#/design/tokens/colors';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { MurQuiVit } from '#/features/onboarding/backdrop/MurQuiVit';
import { avecCouloirSombre } from '#/ui/corridor/CouloirSombre';
import { MarqueEntree } from '#/ui/corridor/MarqueEntree';
import { Invitation } from './Invitation';

/** The first thing that a new device shows. */
function Ecran() {
  const { height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const actif = useAuPremierPlan();
  return (
    <ModeRefonte mode="sombre">
      <View style={styles.page} testID={TEST_IDS.AUTH.WELCOME_SCREEN}>
        <MurQuiVit actif={actif} hauteur={height} voile="bienvenue" />
        <View style={[styles.marque, { top: top + ESPACES_V2.m }]}>
          <MarqueEntree testID="welcome-wordmark" />
        </View>
        <Invitation />
      </View>
    </ModeRefonte>
  );
}

export const WelcomeScreen = avecCouloirSombre(Ecran);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: SOMBRE_V2.page },
  marque: { position: 'absolute', left: ESPACES_V2.xl },
});
