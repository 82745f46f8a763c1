import { type ComponentRef, type ReactNode, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, GestureHandlerRootView, type PanGesture } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { radiusV2 } from '#/design/palette/radiusV2';
import { useObsidienne } from '#/design/theme/useTheme';
import { spacing } from '#/design/tokens/spacing';
import { HoteToastsModale } from '#/ui/toasts/HoteToastsModale';
import { Pressable } from '#/ui/touch/Pressable';
import { useGesteNavigateur } from './gesteNavigateur';
import { KeyboardSafeView } from './KeyboardSafeView';
import { RESISTANCE_AU_DESSUS } from './lacherDuGeste';
import { FENETRE_ENTIERE, Modal } from './Modal';

interface FenetreACransProps {
  hauteur: SharedValue<number>;
  crans: readonly number[];
  /** As high as its content. */
  naturelle: boolean;
  maximum?: number | undefined;
  fond?: string | undefined;
  pan: PanGesture;
  partante: boolean;
  fermer: () => void;
  surPlace: (hauteur: number) => void;
  surTaille?: ((hauteur: number) => void) | undefined;
  children?: ReactNode;
}

// Out of sight until its resting places are known.
const HORS_CHAMP = 10_000;

/** The window and the look of a sheet with resting places. */
export function FenetreACrans(props: FenetreACransProps) {
  const { hauteur, crans, naturelle, maximum, pan, fermer, surPlace, surTaille, children } = props;
  const { t } = useTranslation();
  const { v2 } = useObsidienne();
  const backgroundColor = props.fond ?? v2.sheet.canvas;
  const bas = crans[0] ?? HORS_CHAMP;

  const styleVoile = useAnimatedStyle(() => ({ opacity: Math.min(1, hauteur.get() / bas) }));
  const styleFeuille = useAnimatedStyle(() => {
    const ici = hauteur.get();
    // Between its resting places it grows, so that its content can always be scrolled to the end.
    return naturelle
      ? { transform: [{ translateY: bas - ici }] }
      : { height: Math.max(ici, bas), transform: [{ translateY: Math.max(0, bas - ici) }] };
  });
  const feuille = useRef<ComponentRef<typeof View>>(null);
  useGesteNavigateur(feuille, () => hauteur.get() < (crans.at(-1) ?? 0) - 1);

  return (
    <Modal {...FENETRE_ENTIERE} animationType="none" onRequestClose={() => fermer()} partante={props.partante}>
      <GestureHandlerRootView style={styles.plein}>
        <KeyboardSafeView>
          <View onLayout={({ nativeEvent }) => surPlace(nativeEvent.layout.height)} style={styles.place}>
            <Animated.View style={[StyleSheet.absoluteFill, styleVoile]}>
              <Pressable
                accessibilityLabel={t('common.close')}
                accessibilityRole="button"
                onPress={() => fermer()}
                style={[StyleSheet.absoluteFill, { backgroundColor: v2.overlay.backdrop }]}
                testID="feuille-voile"
              />
            </Animated.View>
            <Animated.View
              onLayout={({ nativeEvent }) => surTaille?.(Math.round(nativeEvent.layout.height))}
              ref={feuille}
              style={[styles.porteur, maximum ? { maxHeight: maximum } : null, styleFeuille]}
            >
              <View style={[styles.dessous, { backgroundColor }]} />
              <GestureDetector gesture={pan}>
                <View style={[styles.feuille, !naturelle && styles.plein, { backgroundColor }]}>
                  <View style={styles.zone}>
                    <View style={[styles.barre, { backgroundColor: v2.sheet.handle }]} />
                  </View>
                  {children}
                </View>
              </GestureDetector>
            </Animated.View>
          </View>
        </KeyboardSafeView>
        <HoteToastsModale />
      </GestureHandlerRootView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  plein: { flex: 1 },
  place: { flex: 1, justifyContent: 'flex-end' },
  porteur: { width: '100%', maxWidth: 640, alignSelf: 'center' },
  dessous: { position: 'absolute', left: 0, right: 0, bottom: -RESISTANCE_AU_DESSUS, height: RESISTANCE_AU_DESSUS + 1 },
  feuille: {
    flexShrink: 1,
    overflow: 'hidden',
    borderTopLeftRadius: radiusV2.sheet,
    borderTopRightRadius: radiusV2.sheet,
    borderCurve: 'continuous',
  },
  zone: { alignItems: 'center', paddingVertical: spacing.md },
  barre: { width: 36, height: 4, borderRadius: 2 },
});
