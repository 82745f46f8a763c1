import { useIsFetching } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { queryKeys } from '#/core/cache/queryKeys';
import type { Evenements } from './useEvenements';

/** How long the list waits for the ranks of its events. */
const PATIENCE = 500;
const enRoute = { queryKey: queryKeys.events.trending(24) };

/**
 * The ranks make some cards larger. They are taken over while nobody reads the list, not under the reader's eyes, and a
 * list that is only just loaded waits a moment for them.
 */
export function useTendancesPosees({ tendances, chargement, transition }: Evenements, actualise: boolean) {
  const attendues = useIsFetching(enRoute) > 0 && tendances.size === 0;
  const [patient, setPatient] = useState(true);
  const attente = chargement || (attendues && patient);
  useEffect(() => {
    if (chargement) return;
    const timer = setTimeout(() => setPatient(false), PATIENCE);
    return () => clearTimeout(timer);
  }, [chargement]);

  const [posees, setPosees] = useState(tendances);
  const [montree, setMontree] = useState(false);
  if (posees !== tendances && (!montree || transition || actualise)) setPosees(tendances);
  if (montree === attente) setMontree(!attente);
  return { attente, tendances: posees };
}
