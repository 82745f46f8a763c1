import { useSyncExternalStore } from 'react';
import { createStore } from '#/core/createStore';
import { keyValue } from '#/platform/keyValue';

const CLE = '@zuv/wallet/balanceHidden';

/** Stands in the place of a hidden amount. */
export const MASQUE = '•••';

/** What the member chose on this phone; nothing until that is known. */
const choix = createStore<boolean | undefined>(undefined);
let lu = false;

const soldeMasque = () => choix.read() ?? false;

function lireLeChoix() {
  lu = true;
  const appliquer = (stocke: string | null) => {
    // The member may have switched it in the meantime.
    if (choix.read() === undefined) choix.set(stocke === '1');
  };
  keyValue.getItem(CLE).then(appliquer, () => {});
}

export function souscrireMasquageSolde(prevenir: () => void) {
  if (!lu) lireLeChoix();
  return choix.subscribe(prevenir);
}

/** Shows or hides the amounts everywhere at once. */
export function basculerMasquageSolde() {
  const masque = !soldeMasque();
  choix.set(masque);
  keyValue.setItem(CLE, masque ? '1' : '0').catch(() => {});
}

export const useMasquageSolde = () => useSyncExternalStore(souscrireMasquageSolde, soldeMasque, soldeMasque);

export function __reinitialiserMasquageSolde() {
  lu = false;
  choix.reset();
}
