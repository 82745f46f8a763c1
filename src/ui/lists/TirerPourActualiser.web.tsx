import { useEffect, useEffectEvent, useRef } from 'react';
import { ActivityIndicator, type RefreshControlProps, StyleSheet, View } from 'react-native';
import { motion } from '#/design/motion/motion';
import { mouvementReduit } from '#/design/motion/useMouvementReduit';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { Icon } from '#/ui/icon/Icon';
import { PLACE, suivreLeTirage } from './tirage.web';

/** Written to the elements: the list draws what holds it again for each row that comes, so that has to be cheap. */
function placer(boite: HTMLElement | null, distance: number, enDouceur: boolean) {
  const [signe, liste] = (boite?.children ?? []) as HTMLElement[];
  if (!signe || !liste) return;
  const duree = `${enDouceur && !mouvementReduit() ? motion.duration.fast : 0}ms`;
  const transition = `opacity ${duree}, transform ${duree}`;
  const part = Math.min(1, distance / PLACE);
  Object.assign(signe.style, { transition, opacity: part, transform: `rotate(${180 * part}deg)` });
  Object.assign(liste.style, { transition, transform: `translateY(${distance}px)` });
}

/** For the `refreshControl` of a list: browsers have none. The list comes as its child. */
export function TirerPourActualiser({
  refreshing,
  onRefresh,
  enabled = true,
  progressViewOffset: top = 0,
  style,
  children,
}: RefreshControlProps) {
  const { texteSecondaire } = useRefonteV2();
  const boite = useRef(null);

  const tirer = useEffectEvent((distance: number) => {
    if (!refreshing) placer(boite.current, distance, false);
  });
  const lacher = useEffectEvent((assez: boolean) => {
    if (assez && !refreshing) onRefresh?.();
    else placer(boite.current, refreshing ? PLACE : 0, true);
  });
  useEffect(() => {
    if (enabled) return suivreLeTirage(boite.current, { tirer: (y) => tirer(y), lacher: (assez) => lacher(assez) });
  }, [enabled]);
  useEffect(() => placer(boite.current, refreshing ? PLACE : 0, true), [refreshing]);

  return (
    <View ref={boite} style={[style, styles.boite]}>
      <View aria-hidden style={[styles.signe, { top }]}>
        {refreshing ? (
          <ActivityIndicator color={texteSecondaire} size="small" />
        ) : (
          <Icon color={texteSecondaire} name="refresh" size={20} />
        )}
      </View>
      <View style={styles.liste}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  boite: { overflow: 'hidden' },
  signe: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: PLACE,
    alignItems: 'center',
    justifyContent: 'center',
    opacity: 0,
  },
  liste: { flex: 1 },
});
