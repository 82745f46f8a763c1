import { useEffect, useId } from 'react';
import { devLog } from '#/core/devLog';
import { screenCapture } from '#/platform/screenCapture';

const raconter = (panne: unknown) => devLog('[capture] blocage non appliqué :', panne);

/** Keeps a screen that shows secrets out of pictures and recordings for as long as it is there. */
export function useScreenProtect(active = false) {
  const cle = useId();
  useEffect(() => {
    if (!active) return;
    screenCapture.block(cle).catch(raconter);
    return () => {
      screenCapture.allow(cle).catch(raconter);
    };
  }, [active, cle]);
}
