import { useSyncExternalStore } from 'react';
import { accessibility, type SystemSetting } from '#/platform/accessibility';

export { useMouvementReduit as useReducedMotion } from '#/design/motion/useMouvementReduit';

interface DescriptionDeReglage {
  lire?: () => Promise<unknown> | undefined;
  evenement: SystemSetting;
}

export const ATTENTE_MAX_LECTURE_MS = 250;

/** Mirrors one setting of the system for as long as somebody looks at it. */
export function creerReglageSysteme(source: () => DescriptionDeReglage | null | undefined) {
  const listeners = new Set<() => void>();
  let value = false;
  let generation = 0;
  let remove: (() => void) | undefined;

  const publish = (next: boolean) => {
    if (next === value) return;
    value = next;
    for (const tell of [...listeners]) tell();
  };

  const lire = async () => {
    const started = generation;
    try {
      const answer = source()?.lire?.();
      if (!answer) return;
      const on = Boolean(await answer);
      if (started === generation) publish(on);
    } catch {
      // A system that can't answer counts as one without the setting.
    }
  };

  const open = () => {
    try {
      const description = source();
      if (!description) return;
      void lire();
      remove = accessibility.subscribe(description.evenement, (on) => publish(Boolean(on)));
    } catch {
      // As above: the value stays false.
    }
  };

  const close = () => {
    generation += 1;
    remove?.();
    remove = undefined;
    value = false;
  };

  return {
    premiereLecture: lire(),
    instantane: () => value,
    sInscrire: (listener: () => void) => {
      listeners.add(listener);
      if (listeners.size === 1) open();
      return () => {
        if (listeners.delete(listener) && listeners.size === 0) close();
      };
    },
  };
}

const contraste = creerReglageSysteme(() => ({
  lire: () => accessibility.read('highTextContrast'),
  evenement: 'highTextContrast',
}));

/** Settles once the contrast setting was read, or after a wait that no member notices. */
export const contrasteAccruConnu = (ms = ATTENTE_MAX_LECTURE_MS) =>
  new Promise<void>((resolve) => {
    const timer = setTimeout(resolve, ms);
    void contraste.premiereLecture.then(() => {
      clearTimeout(timer);
      resolve();
    });
  });

export const useContrasteAccru = () =>
  useSyncExternalStore(contraste.sInscrire, contraste.instantane, contraste.instantane);
