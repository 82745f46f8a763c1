import { useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, useWindowDimensions } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { PROFIL_VERRE } from '#/design/tokens/surfaceColors';
import { ScreenStatusBar } from '#/ui/navigation/ScreenStatusBar';
import { hauteurVoile, TRAINE_VOILE } from '#/ui/pages/grandTitreGeometry';
import { VoileEnTete } from '#/ui/pages/VoileEnTete';
import { RATIO_AFFICHE } from './posterGeometry';
import { opaciteVoileProfil, photoSousLaBarre } from './voileProfil';

/** Where a page that begins with a poster stands: the page writes `defilement`, the poster gets `onLayout`. */
export function usePosterScroll() {
  const defilement = useSharedValue(0);
  const hauteurEntete = useSharedValue(useWindowDimensions().width / RATIO_AFFICHE);
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => hauteurEntete.set(nativeEvent.layout.height);
  return { defilement, hauteurEntete, onLayout };
}

const useBarreEtatSurPhoto = (isOverPhoto: boolean) => (useRefonteV2().sombre || isOverPhoto ? 'light' : 'dark');

interface Props {
  defilement: SharedValue<number>;
  hauteurEntete: SharedValue<number>;
}

/** Keeps the status bar readable over the cover, and then over the page that scrolls under it. */
export function StatusBarVeil({ defilement, hauteurEntete }: Props) {
  const { page } = useRefonteV2();
  const { top: hautBarre } = useSafeAreaInsets();
  const hauteurCouverture = useWindowDimensions().width / PROFIL_VERRE.ratio;
  const [couvertureSousLaBarre, setCouvertureSousLaBarre] = useState(true);
  const barStyle = useBarreEtatSurPhoto(couvertureSousLaBarre);

  useAnimatedReaction(
    () => photoSousLaBarre(defilement.get(), hauteurCouverture, hautBarre),
    (isUnder, wasUnder) => {
      if (isUnder !== wasUnder) scheduleOnRN(setCouvertureSousLaBarre, isUnder);
    },
  );
  const fade = useAnimatedStyle(() => ({
    opacity: opaciteVoileProfil(defilement.get(), hauteurEntete.get(), TRAINE_VOILE),
  }));

  return (
    <Animated.View style={[styles.veil, { height: hauteurVoile(hautBarre, 0) }, fade]}>
      <ScreenStatusBar style={barStyle} />
      <VoileEnTete fond={page} style={StyleSheet.absoluteFill} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ veil: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' } });
