import { type ComponentRef, type Ref, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { ReduceMotion, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { EchelleOrdinaire } from '#/ui/text/textScale';
import { focusFirst } from './focusFirst';
import { HAUTEUR_CALQUE_ACTIONS, HAUTEUR_CALQUE_ACTIONS_V2, PANNEAU_MARGE, PANNEAU_V2 } from './panelMeasures';
import { RangeesActionsChat, type RangeesActionsChatProps } from './RangeesActionsChat';

interface Props extends Omit<RangeesActionsChatProps, 'style'> {
  ouvert: boolean;
  bulleRef?: Ref<ComponentRef<typeof View>>;
}

const { duration, easing } = motion;
const OPENING = { duration: duration.sheetOpen, easing: easing.ouvertureFeuille, reduceMotion: ReduceMotion.Never };
const CLOSING = { duration: duration.sheetClose, easing: easing.fermetureFeuille, reduceMotion: ReduceMotion.Never };

/** A chat's quick actions, which rise over the bottom of its list. With reduced motion they only fade. */
export function PanneauActionsChat({ ouvert, bulleRef, ...rows }: Props) {
  const { apparenceV2, testID } = rows;
  const height = apparenceV2 ? HAUTEUR_CALQUE_ACTIONS_V2 : HAUTEUR_CALQUE_ACTIONS;
  const travel = useMouvementReduit() ? 0 : height;
  const progress = useSharedValue(0);
  const [wasOpened, setOpened] = useState(ouvert);
  if (ouvert && !wasOpened) setOpened(true);

  const layer = useRef<ComponentRef<typeof View>>(null);
  useEffect(() => (ouvert ? focusFirst(layer.current) : undefined), [ouvert]);

  useEffect(() => {
    progress.set(ouvert ? withTiming(1, OPENING) : withTiming(0, CLOSING));
  }, [ouvert, progress]);

  const rising = useAnimatedStyle(() => ({
    opacity: progress.get(),
    transform: [{ translateY: (1 - progress.get()) * travel }],
  }));

  return (
    <View
      aria-hidden={!ouvert}
      ref={layer}
      style={[ouvert ? styles.open : styles.closed, { height }]}
      testID={testID && `${testID}-calque`}
    >
      <Animated.View style={[apparenceV2 ? styles.marginsV2 : styles.margins, rising]}>
        <View collapsable={false} ref={bulleRef}>
          {wasOpened ? (
            // Its rows have a fixed height.
            <EchelleOrdinaire>
              <RangeesActionsChat {...rows} onAction={ouvert ? rows.onAction : undefined} />
            </EchelleOrdinaire>
          ) : null}
        </View>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  open: { justifyContent: 'flex-end', overflow: 'hidden', pointerEvents: 'box-none' },
  closed: { justifyContent: 'flex-end', overflow: 'hidden', pointerEvents: 'none' },
  margins: { marginHorizontal: PANNEAU_MARGE, marginBottom: PANNEAU_MARGE },
  marginsV2: {
    marginLeft: PANNEAU_V2.margeGauche,
    marginRight: PANNEAU_V2.margeDroite,
    marginBottom: PANNEAU_V2.margeBas,
  },
});
