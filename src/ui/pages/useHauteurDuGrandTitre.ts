import { useCallback } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { PETIT_TITRE } from './smallTitleLayout';

/** The height of a list's large title with the space under it, on the UI thread. */
export function useHauteurDuGrandTitre() {
  const hauteurTitre = useSharedValue(PETIT_TITRE.fin);
  // Lists draw their header again when a callback in it changes.
  const surMesure = useCallback(
    ({ nativeEvent }: LayoutChangeEvent) => hauteurTitre.set(nativeEvent.layout.height + ESPACES_V2.ml),
    [hauteurTitre],
  );
  return { hauteurTitre, surMesure };
}
