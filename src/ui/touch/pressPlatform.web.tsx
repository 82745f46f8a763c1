import type { KeyboardEvent } from 'react';
import { type GestureResponderEvent, type Insets, StyleSheet, View, type ViewStyle } from 'react-native';
import { motion } from '#/design/motion/motion';
import type { ZoneDeDefilement } from './scrollArea';

export const attenteDeLAppui = (ms: number) => ({ delayPressIn: ms });

function dansUneBoiteQuiDefile(target: unknown) {
  let box = target instanceof Element ? target.parentElement : null;
  while (box) {
    const scrolls = box.scrollHeight > box.clientHeight + 1 || box.scrollWidth > box.clientWidth + 1;
    if (scrolls && /auto|scroll/.test(getComputedStyle(box).overflow)) return true;
    box = box.parentElement;
  }
  return false;
}

/** Scroll views of the browser don't mark their content: a finger, which may scroll, asks the page. */
export function delaiDuRetour(zone: ZoneDeDefilement, event?: GestureResponderEvent) {
  const native = event?.nativeEvent as { type?: string; target?: unknown } | undefined;
  const finger = native?.type === 'touchstart';
  const scrolls = zone === undefined ? finger && dansUneBoiteQuiDefile(native.target) : zone !== null;
  return scrolls ? motion.appui.retourDiffere : 0;
}

/** Browsers press a button with the space bar, but leave a switch, a box, a radio or a tab to the app. */
export const BARRE_D_ESPACE = {
  onKeyDown(event: KeyboardEvent<HTMLElement>) {
    const { currentTarget, target, key } = event;
    if (key !== ' ' || target !== currentTarget || currentTarget.matches('button, [role=button], [role=menuitem]'))
      return;
    event.preventDefault();
    if (!event.repeat) currentTarget.click();
  },
};

// A long press must not select the text under it.
export const { styleTactile } = StyleSheet.create({ styleTactile: { userSelect: 'none' } as ViewStyle });

/** The browser knows no wider touch area: an empty box around the control catches the finger for it. */
export function ZoneElargie({ marge }: { marge: number | Insets }) {
  const {
    top = 0,
    bottom = 0,
    left = 0,
    right = 0,
  } = typeof marge === 'number' ? { top: marge, bottom: marge, left: marge, right: marge } : marge;
  return <View style={{ position: 'absolute', top: -top, bottom: -bottom, left: -left, right: -right }} />;
}
