import type { AlertButton } from './showAlert';

export type TonDeBouton = 'encre' | 'neutre';

/** One strong button leads: the one that destroys, or the only one that isn't a way out. */
export function tonsDesBoutons(boutons: readonly Pick<AlertButton, 'style'>[]): TonDeBouton[] {
  const seul = boutons.filter(({ style }) => style !== 'cancel').length === 1;
  return boutons.map(({ style }) => {
    if (style === 'destructive') return 'encre';
    return style !== 'cancel' && seul ? 'encre' : 'neutre';
  });
}
