import { useEffect } from 'react';
import { modaleOuverte } from '#/core/bannerBus';
import { useAuPremierPlan } from '#/design/motion/useAuPremierPlan';

const held: (() => void)[] = [];

/** Windows have an Escape of their own. */
function leave(event: KeyboardEvent) {
  if (event.key !== 'Escape' || modaleOuverte.read()) return;
  held.at(-1)?.();
}

/** A browser has no back button for this: the Escape key does what the phone's does. */
export function useRetourMateriel(tenu: boolean, fermer: () => void) {
  const retient = useAuPremierPlan() && tenu;
  useEffect(() => {
    if (!retient) return;
    // On its way down: a text field lets no key out again.
    if (held.length === 0) document.addEventListener('keydown', leave, true);
    held.push(fermer);
    return () => {
      held.splice(held.lastIndexOf(fermer), 1);
      if (held.length === 0) document.removeEventListener('keydown', leave, true);
    };
  }, [retient, fermer]);
}
