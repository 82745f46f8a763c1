import { useEffect, useState } from 'react';
import { getLocalInterests } from '#/features/auth/corridorMarkers';
import type { Event } from '#/features/events/event';
import { chargerZarnel } from '#/features/onboarding/corridor/publicEvents';

/** The chosen subjects, and the open events on them: none until they are loaded, an empty list if that fails. */
export function useZarnel() {
  const [interets, setInterets] = useState<readonly string[]>([]);
  const [evenements, setEvenements] = useState<readonly Event[] | null>(null);
  useEffect(() => {
    let monte = true;
    const charger = async () => {
      const choisis = await getLocalInterests();
      if (monte) setInterets(choisis);
      const trouves = await chargerZarnel(choisis).catch(() => []);
      if (monte) setEvenements(trouves);
    };
    charger();
    return () => {
      monte = false;
    };
  }, []);
  return { interets, evenements };
}
