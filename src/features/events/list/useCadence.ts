import { useEffect, useState } from 'react';

const PAUSE = 250;

/**
 * On the evening of a final, odds come faster than anybody can read them: what they change is shown a few times a second.
 * Anything else is `pressant`, and shown at once.
 */
export function useCadence<T>(valeur: T, pressant: (montree: T, valeur: T) => boolean): T {
  const [montree, setMontree] = useState(valeur);
  const [libre, setLibre] = useState(true);
  const change = montree !== valeur && (libre || pressant(montree, valeur));
  if (change) {
    setMontree(valeur);
    setLibre(false);
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: a value that waited starts the next pause in the draw that ends the last.
  useEffect(() => {
    if (libre) return;
    const timer = setTimeout(() => setLibre(true), PAUSE);
    return () => clearTimeout(timer);
  }, [libre, montree]);
  return change ? valeur : montree;
}
