import { memo, type ReactNode, type Ref } from 'react';
import {
  type ScrollViewInstance,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import Animated from 'react-native-reanimated';
import { BarreGrandTitre } from './BarreGrandTitre';
import { GrandTitre } from './GrandTitre';
import { retraitApresRetour } from './grandTitreGeometry';
import { useGrandTitre, useReserveEnTete } from './useGrandTitre';

/** What isn't named here goes to the scroll view. */
interface PageGrandTitreProps extends Omit<ScrollViewProps, 'contentContainerStyle'> {
  ref?: Ref<ScrollViewInstance>;
  titre: string;
  /** Colour of the veil. */
  fond: string;
  onBack?: () => void;
  gauche?: ReactNode;
  droite?: ReactNode;
  retrait?: number;
  decalageHaut?: number;
  children?: ReactNode;
  contentContainerStyle?: StyleProp<ViewStyle>;
}

function retraitGaucheDe(style: StyleProp<ViewStyle>) {
  const { paddingLeft, paddingHorizontal, padding } = StyleSheet.flatten(style) ?? {};
  const retrait = paddingLeft ?? paddingHorizontal ?? padding;
  return typeof retrait === 'number' ? retrait : 0;
}

/** A page that starts with a large title, which its bar takes over as it scrolls. */
export const PageGrandTitre = memo(function PageGrandTitre({
  titre,
  fond,
  onBack,
  gauche,
  droite,
  retrait = 0,
  decalageHaut,
  children,
  contentContainerStyle,
  testID,
  ...defilant
}: PageGrandTitreProps) {
  const { scrollY, scrollHandler } = useGrandTitre();
  const encart = useReserveEnTete();
  const haut = decalageHaut ?? encart;
  return (
    <View style={styles.page} testID={testID}>
      <BarreGrandTitre
        decalageHaut={haut}
        droite={droite}
        fond={fond}
        gauche={gauche}
        onBack={onBack}
        scrollY={scrollY}
        titre={titre}
      />
      <Animated.ScrollView
        showsVerticalScrollIndicator={false}
        // Without a button in it, a keyboard couldn't scroll it.
        tabIndex={0}
        {...defilant}
        contentContainerStyle={[{ paddingTop: haut }, contentContainerStyle]}
        onScroll={scrollHandler}
        scrollEventThrottle={16}
      >
        <GrandTitre
          retrait={retrait}
          retraitGauche={onBack && retraitApresRetour(retraitGaucheDe(contentContainerStyle))}
          scrollY={scrollY}
          titre={titre}
        />
        {children}
      </Animated.ScrollView>
    </View>
  );
});

const styles = StyleSheet.create({ page: { flex: 1 } });
