import type { ComponentType } from 'react';
import { avecCouloirSombre } from '#/ui/corridor/CouloirSombre';

/** Whether the sign-in pages take the member's theme. They are dark otherwise, like the pages before and after. */
export const CONNEXION_SUIT_LE_THEME = false;

export const ecranDeConnexion = (Ecran: ComponentType): ComponentType =>
  CONNEXION_SUIT_LE_THEME ? Ecran : avecCouloirSombre(Ecran);
