import type { RefObject } from 'react';

/** The phone lets a pan and a scroll view share one finger. */
export function useGesteNavigateur(_feuille: RefObject<unknown>, _prendVersLeHaut?: () => boolean) {}
