import { type RefObject, useEffect } from 'react';
import type { TextInputInstance } from 'react-native';

/** The page slides in first: a keyboard that rises meanwhile makes it stumble. */
const ATTENTE = 250;

export function useFocusALArrivee(champ: RefObject<TextInputInstance | null>, voulu: boolean) {
  useEffect(() => {
    if (!voulu) return;
    const attente = setTimeout(() => champ.current?.focus(), ATTENTE);
    return () => clearTimeout(attente);
  }, [champ, voulu]);
}
