import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { arriveeEnFondu } from '#/design/motion/arrivees';
import { ModeRefonte } from '#/design/theme/ModeRefonte';
import { useTimer } from '#/features/ceremonies/useTimer';
import { FENETRE_ENTIERE, Modal } from '#/ui/sheets/Modal';
import { Pressable } from '#/ui/touch/Pressable';

const FADE = arriveeEnFondu(200, 0);

interface Props {
  visible: boolean;
  onDismiss: () => void;
  children: ReactNode;
  /** Stands at the bottom of the screen. */
  pied?: ReactNode;
  autoDismissMs?: number;
  backdropColor?: string;
  dismissOnBackdropPress?: boolean;
}

/** A dimmed stage with its content in the middle. */
export function CeremonyOverlay({
  visible,
  onDismiss,
  children,
  pied,
  autoDismissMs,
  backdropColor = 'rgba(0,0,0,0.85)',
  dismissOnBackdropPress = true,
}: Props) {
  const { bottom } = useSafeAreaInsets();
  useTimer(visible ? onDismiss : undefined, autoDismissMs);
  return (
    <Modal {...FENETRE_ENTIERE} animationType="fade" onRequestClose={onDismiss} visible={visible}>
      <ModeRefonte mode="sombre">
        <View style={[styles.stage, { backgroundColor: backdropColor }]}>
          {dismissOnBackdropPress ? (
            <Pressable aria-hidden onPress={onDismiss} style={StyleSheet.absoluteFill} tabIndex={-1} />
          ) : null}
          <Animated.View pointerEvents="box-none" style={[styles.content, FADE]}>
            {children}
          </Animated.View>
          {pied ? (
            <Animated.View pointerEvents="box-none" style={[styles.foot, { paddingBottom: 30 + bottom }, FADE]}>
              {pied}
            </Animated.View>
          ) : null}
        </View>
      </ModeRefonte>
    </Modal>
  );
}

const styles = StyleSheet.create({
  stage: { flex: 1, justifyContent: 'center' },
  content: { paddingBottom: 96 },
  foot: { position: 'absolute', left: 0, right: 0, bottom: 0, paddingHorizontal: 18 },
});
