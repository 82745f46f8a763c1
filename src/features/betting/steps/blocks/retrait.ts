import { COMPOSANTS_V2, MESURES_V2 } from '#/design/tokens/layout';

/** Brings free text in a sheet as far from the edge as it stands on a page. */
export const RETRAIT = MESURES_V2.retraitTexte - COMPOSANTS_V2.feuille.cotes;
