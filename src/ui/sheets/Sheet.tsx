import { createContext, type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { spacing } from '#/design/tokens/spacing';
import { ZoneGlissable } from '#/ui/touch/scrollArea';
import { type Cran, hauteurDuCran, hauteursDesCrans } from './cransDeFeuille';
import { FenetreACrans } from './FenetreACrans';
import { type AnimationDeFeuille, useCrans } from './useCrans';
import { useGesteACrans } from './useGesteACrans';

/** Whether what is drawn sits in a themed sheet. */
export const FeuilleTrevikContext = createContext(false);

export interface PoigneeDeSheet {
  snapToIndex: (index: number, animation?: AnimationDeFeuille) => void;
  snapToPosition: (position: Cran, animation?: AnimationDeFeuille) => void;
  expand: (animation?: AnimationDeFeuille) => void;
  collapse: (animation?: AnimationDeFeuille) => void;
  close: (animation?: AnimationDeFeuille) => void;
  forceClose: (animation?: AnimationDeFeuille) => void;
}

export interface SheetProps {
  snapPoints?: readonly Cran[];
  children?: ReactNode;
  /** Hears where the sheet has come to; -1 is closed. */
  onChange?: (index: number) => void;
  enablePanDownToClose?: boolean;
  /** As high as its content, instead of resting places. */
  dynamicSizing?: boolean;
  contentHorizontalPadding?: number;
  scrollable?: boolean;
  maxDynamicContentSize?: number;
  ouvertAuMontage?: boolean;
  /** For content made of cards, which the sheet's own colour would hide. */
  fond?: string;
  testID?: string;
  ref?: Ref<PoigneeDeSheet>;
}

const CRANS = ['50%', '90%'];

/** A sheet with resting places, opened and closed by its handle. What it holds is there only while it is open. */
export function Sheet({
  snapPoints = CRANS,
  children,
  onChange,
  enablePanDownToClose = true,
  dynamicSizing = false,
  contentHorizontalPadding = spacing.lg,
  scrollable = false,
  maxDynamicContentSize,
  ouvertAuMontage = false,
  fond,
  testID,
  ref,
}: SheetProps) {
  const { bottom } = useSafeAreaInsets();
  const [place, setPlace] = useState(0);
  const [naturelle, setNaturelle] = useState(0);
  const mesuree = dynamicSizing ? naturelle > 0 : place > 0;
  const crans = mesuree ? hauteursDesCrans(dynamicSizing ? [naturelle] : snapPoints, place) : [];

  const { hauteur, montee, partante, aller, fermer, arriver, suivreLeDoigt } = useCrans(
    crans,
    ouvertAuMontage,
    onChange,
  );
  const { pan, contenu } = useGesteACrans({
    hauteur,
    crans,
    fermable: enablePanDownToClose,
    defile: scrollable,
    onLacher: suivreLeDoigt,
    onArrivee: arriver,
  });
  useImperativeHandle(ref, () => ({
    snapToIndex: (index, animation) => aller({ index }, animation),
    snapToPosition: (position, animation) => aller({ points: hauteurDuCran(position, place) }, animation),
    expand: (animation) => aller({ index: Number.POSITIVE_INFINITY }, animation),
    collapse: (animation) => aller({ index: 0 }, animation),
    close: fermer,
    forceClose: fermer,
  }));
  if (!montee) return null;

  const marges = { paddingHorizontal: contentHorizontalPadding, paddingBottom: spacing.lg + bottom };
  return (
    <FenetreACrans
      crans={crans}
      fermer={fermer}
      fond={fond}
      hauteur={hauteur}
      maximum={dynamicSizing ? (maxDynamicContentSize ?? place) : undefined}
      naturelle={dynamicSizing}
      pan={pan}
      partante={partante}
      surPlace={setPlace}
      surTaille={dynamicSizing ? setNaturelle : undefined}
    >
      <FeuilleTrevikContext value={true}>
        {scrollable ? (
          <GestureDetector gesture={contenu.geste}>
            <Animated.ScrollView
              {...contenu.props}
              contentContainerStyle={marges}
              style={dynamicSizing ? styles.retrecit : styles.remplit}
              testID={testID}
            >
              {children}
            </Animated.ScrollView>
          </GestureDetector>
        ) : (
          <ZoneGlissable>
            <View style={[!dynamicSizing && styles.remplit, marges]} testID={testID}>
              {children}
            </View>
          </ZoneGlissable>
        )}
      </FeuilleTrevikContext>
    </FenetreACrans>
  );
}

const styles = StyleSheet.create({
  remplit: { flex: 1 },
  retrecit: { flexGrow: 0, flexShrink: 1 },
});
