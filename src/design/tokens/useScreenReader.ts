import { useSyncExternalStore } from 'react';
import { creerReglageSysteme } from '#/design/theme/systemSettings';
import { accessibility } from '#/platform/accessibility';

const lecteur = creerReglageSysteme(() => ({
  lire: () => accessibility.read('screenReader'),
  evenement: 'screenReader',
}));

/** True while the screen reader is on: whoever asks then keeps still what moves by itself. */
export const useScreenReader = () => useSyncExternalStore(lecteur.sInscrire, lecteur.instantane, lecteur.instantane);
