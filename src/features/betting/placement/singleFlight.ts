import { useState } from 'react';
import { generateIdempotencyKey } from '#/core/api/idempotencyKey';
import { createStore, useStore } from '#/core/createStore';

/** One attempt at a time, each with a key of its own: a second tap sends nothing. */
export function createEnvoiUnique() {
  const enCours = createStore(false);
  let intention: string | null = null;
  return {
    enCours,
    /** The key of what the member begins now. Without it, each attempt makes its own. */
    ouvrirIntention: () => {
      intention = generateIdempotencyKey();
    },
    executer: async (attempt: (key: string) => Promise<unknown>) => {
      if (enCours.read()) return;
      enCours.set(true);
      try {
        await attempt(intention ?? generateIdempotencyKey());
      } finally {
        intention = null;
        enCours.set(false);
      }
    },
  };
}

export function useEnvoiUnique() {
  const [{ enCours, ouvrirIntention, executer }] = useState(createEnvoiUnique);
  return { enCours: useStore(enCours), ouvrirIntention, executer };
}
