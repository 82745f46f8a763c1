import { StyleSheet, View } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import { BoutonRetour } from './BoutonRetour';
import { smallTitleOpacity } from './smallTitle';

export function useDefilementGrandTitre() {
  const defilement = useSharedValue(0);
  const surDefilement = useAnimatedScrollHandler((event) => {
    defilement.set(event.contentOffset.y);
  });
  return { defilement, surDefilement };
}

interface BarreGrandTitreProps {
  titre: string;
  onRetour: () => void;
  defilement: SharedValue<number>;
  testIDRetour?: string;
}

export function BarreGrandTitre({ titre, onRetour, defilement, testIDRetour }: BarreGrandTitreProps) {
  const fade = useAnimatedStyle(() => ({ opacity: smallTitleOpacity(defilement.get()) }));
  return (
    <View style={styles.bar}>
      <BoutonRetour onRetour={onRetour} testID={testIDRetour} />
      <Animated.View aria-hidden style={[styles.small, fade]}>
        <TexteV2 numberOfLines={1} typo="titreSection">
          {titre}
        </TexteV2>
      </Animated.View>
    </View>
  );
}

export const GrandTitreReglages = ({ titre }: { titre: string }) => (
  <TexteV2 accessibilityRole="header" numberOfLines={2} style={styles.large} typo="titreEntree">
    {titre}
  </TexteV2>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.m,
    height: MESURES_V2.entete,
    paddingLeft: ESPACES_V2.micro,
  },
  small: { flex: 1, marginRight: MESURES_V2.boutonEntete, pointerEvents: 'none' },
  large: { marginHorizontal: MESURES_V2.retraitTexte, marginBottom: ESPACES_V2.ml },
});
