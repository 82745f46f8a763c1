import { useEffect, useEffectEvent, useRef } from 'react';
import { ActivityIndicator, type RefreshControlProps, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { Icon } from '#/ui/icon/Icon';
import { PLACE, suivreLeTirage } from './tirage';

/** For the `refreshControl` of a list: browsers have none. The list comes as its child. */
export function TirerPourActualiser({ refreshing, onRefresh, style, children }: RefreshControlProps) {
  const { texteSecondaire } = useRefonteV2();
  const boite = useRef(null);
  const tirage = useSharedValue(0);

  const reposer = () => tirage.set(withTiming(refreshing ? PLACE : 0, { duration: motion.duration.fast }));
  const tirer = useEffectEvent((distance: number) => {
    if (!refreshing) tirage.set(distance);
  });
  const lacher = useEffectEvent((assez: boolean) => {
    if (assez && !refreshing) onRefresh?.();
    else reposer();
  });
  useEffect(() => suivreLeTirage(boite.current, { tirer: (y) => tirer(y), lacher: (assez) => lacher(assez) }), []);

  const poser = useEffectEvent(reposer);
  // biome-ignore lint/correctness/useExhaustiveDependencies: its start and its end are what moves the list.
  useEffect(() => poser(), [refreshing]);

  const liste = useAnimatedStyle(() => ({ transform: [{ translateY: tirage.get() }] }));
  const signe = useAnimatedStyle(() => {
    const part = Math.min(1, tirage.get() / PLACE);
    return { opacity: part, transform: [{ rotate: `${180 * part}deg` }] };
  });
  return (
    <View ref={boite} style={[style, styles.boite]}>
      <Animated.View aria-hidden style={[styles.signe, signe]}>
        {refreshing ? (
          <ActivityIndicator color={texteSecondaire} size="small" />
        ) : (
          <Icon color={texteSecondaire} name="refresh" size={20} />
        )}
      </Animated.View>
      <Animated.View style={[styles.liste, liste]}>{children}</Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  boite: { overflow: 'hidden' },
  signe: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: PLACE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  liste: { flex: 1 },
});
