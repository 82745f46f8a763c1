/** Off, only the member's own row of the leaderboard shows its total. */
export const AFFICHER_XP_DES_AUTRES: boolean = true;
export const AFFICHER_REDUCTION_COMMISSION: boolean = false;
export const BONUS_DE_NIVEAU_AFFICHE: boolean = false;
