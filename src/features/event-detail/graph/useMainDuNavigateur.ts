import type { RefObject } from 'react';

export interface MainDuNavigateur {
  /** True while a finger reads. */
  enMain: RefObject<boolean>;
  placer: (x: number) => void;
  lacher: () => void;
}

/** Only browsers have a mouse, and take the finger away from a gesture in order to scroll. */
export const useMainDuNavigateur = (_boite: RefObject<unknown>, _main: MainDuNavigateur) => {};
