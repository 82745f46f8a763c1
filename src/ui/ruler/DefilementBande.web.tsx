import { type CSSProperties, useLayoutEffect, useRef } from 'react';
import type { DefilementProps } from './bandScroll';
import { suivreLaMain } from './mainDansLeNavigateur.web';

const boite: CSSProperties = {
  position: 'relative',
  height: '100%',
  overflowY: 'hidden',
  overscrollBehaviorX: 'contain',
  scrollbarWidth: 'none',
  scrollSnapType: 'x mandatory',
  userSelect: 'none',
};
const arret: CSSProperties = { position: 'absolute', top: 0, width: 1, height: 1, scrollSnapAlign: 'start' };

function poserLesArrets(holder: HTMLElement, { pas, count, reduit }: { pas: number; count: number; reduit: boolean }) {
  const stops = Array.from({ length: count }, (_, index) => {
    const stop = document.createElement('i');
    stop.style.cssText = `position:absolute;top:0;left:${index * pas}px;width:1px;height:1px;scroll-snap-align:start`;
    if (reduit) stop.style.scrollSnapStop = 'always';
    return stop;
  });
  holder.replaceChildren(...stops);
}

export function DefilementBande({ suites, children, pas, nombreDePas, actif, reduit, testID }: DefilementProps) {
  const box = useRef<HTMLDivElement>(null);
  const stops = useRef<HTMLDivElement>(null);
  const between = useRef<HTMLDivElement>(null);

  useLayoutEffect(() => {
    if (stops.current) poserLesArrets(stops.current, { pas, count: nombreDePas, reduit });
  }, [pas, nombreDePas, reduit]);

  useLayoutEffect(() => {
    suites.tenir({
      placer: (offset) => {
        if (!box.current || !between.current) return;
        // The browser rests on stops alone: an amount between two ticks gets one of its own.
        between.current.style.left = `${offset}px`;
        box.current.scrollLeft = offset;
      },
    });
    return () => suites.tenir(null);
  }, [suites]);

  useLayoutEffect(() => {
    if (box.current && actif) return suivreLaMain(box.current, { suites, pas, reduit });
  }, [suites, actif, pas, reduit]);

  return (
    <div
      aria-hidden
      data-testid={testID}
      ref={box}
      style={{ ...boite, overflowX: actif ? 'auto' : 'hidden', cursor: actif ? 'grab' : undefined }}
      tabIndex={-1}
    >
      <div ref={stops} />
      <div ref={between} style={arret} />
      {children}
    </div>
  );
}
