import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { useEffect, useEffectEvent, useState } from 'react';
import { useSharedValue, withSpring } from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import { useNavBarVisibility } from '#/ui/navBar/NavBarVisibility';
import { useScrollToTopRegistry } from '#/ui/navBar/scrollToTop';
import { creerDetecteurDoubleAppui, DELAI_DOUBLE_APPUI_MS } from './doubleTap';
import { beginTabSwitch, endTabSwitch } from './tabSwitchSpan';
import { ONGLETS } from './tabs';

/** What the bar is waiting for: a navigation on the next frame, a scroll that a second tap may still take back. */
function createPending() {
  let frame: number | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  return {
    navigate(go: () => void) {
      if (frame !== undefined) cancelAnimationFrame(frame);
      frame = requestAnimationFrame(() => {
        frame = undefined;
        go();
      });
    },
    scroll(go: () => void) {
      timer = setTimeout(go, DELAI_DOUBLE_APPUI_MS);
    },
    forgetScroll: () => clearTimeout(timer),
    forget() {
      if (frame !== undefined) cancelAnimationFrame(frame);
      clearTimeout(timer);
    },
  };
}

/** The highlight and the active look move at once; the tab's own work follows one frame later. */
export function useTabPresses({ state, navigation }: Pick<BottomTabBarProps, 'state' | 'navigation'>) {
  /** The tab that was pressed and isn't shown yet. */
  const [pressed, setPressed] = useState<number | null>(null);
  const currentPage = pressed ?? state.index;
  const scrollOffset = useSharedValue(state.index);
  const [pending] = useState(createPending);
  const [detector] = useState(creerDetecteurDoubleAppui);
  const { reposer } = useNavBarVisibility();
  const registry = useScrollToTopRegistry();

  useEffect(() => scrollOffset.set(withSpring(currentPage, motion.spring.pastille)), [currentPage, scrollOffset]);

  const tabShown = useEffectEvent(() => {
    endTabSwitch();
    reposer();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of tab counts, whatever brought it about.
  useEffect(() => tabShown(), [state.index]);

  useEffect(() => pending.forget, [pending]);

  const pressAgain = (key: string) => {
    reposer();
    pending.forgetScroll();
    if (registry.hasDoubleTap(key)) pending.scroll(() => registry.dispatch(key));
    else registry.dispatch(key);
  };

  const switchTo = (index: number, name: string, key: string) => {
    beginTabSwitch(key);
    setPressed(index);
    pending.navigate(() => {
      navigation.navigate(name);
      setPressed(null);
    });
  };

  const onTabPress = (index: number) => {
    const route = state.routes[index];
    const key = ONGLETS[index]?.key;
    if (!route || !key) return;
    if (detector.appuyer(index, Date.now()) && registry.hasDoubleTap(key)) {
      pending.forgetScroll();
      reposer();
      registry.dispatchDoubleTap(key);
      return;
    }
    const event = navigation.emit({ type: 'tabPress', target: route.key, canPreventDefault: true });
    if (index === currentPage) {
      pressAgain(key);
      return;
    }
    pending.forgetScroll();
    if (!event.defaultPrevented) switchTo(index, route.name, key);
  };

  return { currentPage, scrollOffset, onTabPress };
}
