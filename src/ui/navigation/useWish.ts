import { NavigationContext } from '@react-navigation/native';
import { type ContextType, use, useEffect, useEffectEvent, useState } from 'react';
import { modaleOuverte } from '#/core/bannerBus';
import { PartieEnVue } from '#/design/motion/useAuPremierPlan';

// What opens only once an answer has come, such as a profile or a sheet, must not open over what the member does by then:
// a wish ends with its page.

type Screen = ContextType<typeof NavigationContext>;

/** Another page or a window has come in front. Told by events: a covered screen may be frozen, and draws nothing. */
function whenCovered(screen: Screen, tell: () => void) {
  const stops = [
    screen?.addListener('blur', tell),
    modaleOuverte.subscribe(() => {
      if (modaleOuverte.read()) tell();
    }),
  ];
  return () => {
    for (const stop of stops) stop?.();
  };
}

function createWishes() {
  let last: AbortController | undefined;
  const end = () => last?.abort();
  const make = (screen: Screen) => {
    end();
    const wish = new AbortController();
    wish.signal.addEventListener(
      'abort',
      whenCovered(screen, () => wish.abort()),
    );
    last = wish;
    return wish.signal;
  };
  return { make, end };
}

/** Each press makes a wish, which is aborted once its page is covered or left, and by the next one. */
export function useWish() {
  const screen = use(NavigationContext);
  const isInView = use(PartieEnVue);
  const [{ make, end }] = useState(createWishes);
  // biome-ignore lint/correctness/useExhaustiveDependencies: what was wished for in view ends out of it.
  useEffect(() => end, [isInView, end]);
  return () => make(screen);
}

/** For a wish that is kept as state: `end` takes it back when its page is covered or left while it waits. */
export function useWaitingWish(isWaiting: boolean, end: () => void) {
  const screen = use(NavigationContext);
  const isInView = use(PartieEnVue);
  const giveUp = useEffectEvent(end);
  useEffect(() => {
    if (!isWaiting) return;
    if (!isInView) return giveUp();
    return whenCovered(screen, () => giveUp());
  }, [isWaiting, isInView, screen]);
}
