import { CARTE_DEFI_V2 } from '#/features/chat/bubbles/bubbleTokens';

const FENETRE_DE_REFERENCE = 390;

/** A card grows with the window, up to a point. */
export const largeurDeCarte = (fenetre: number, largeur: number, plafond: number) =>
  Math.round(Math.min((fenetre * largeur) / FENETRE_DE_REFERENCE, plafond));

export const largeurCarteDefiV2 = (fenetre: number) =>
  largeurDeCarte(fenetre, CARTE_DEFI_V2.largeur, CARTE_DEFI_V2.largeurMax);
