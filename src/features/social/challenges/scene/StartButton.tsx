import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NAV_BAR_METRICS } from '#/design/palette/navBar';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { useNavBarVisibility } from '#/ui/navBar/NavBarVisibility';

const { rowHeight } = NAV_BAR_METRICS;

/** Floats above the tab bar, and goes down with it. */
export function StartButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const { masquage } = useNavBarVisibility();
  const follows = useAnimatedStyle(() => ({ transform: [{ translateY: masquage.get() * rowHeight }] }));
  return (
    <Animated.View style={[styles.place, { bottom: bottom + rowHeight + ESPACES_V2.lx }, follows]}>
      <BoutonV2
        accessibilityHint={t('refonte.defis.lancer')}
        capsule
        icone="sword"
        libelle={t('directChat.actionChallenge')}
        onPress={onPress}
        taille="grand"
        testID="defis-lancer"
        variante="encre"
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ place: { position: 'absolute', right: MESURES_V2.marge } });
