import type { BulleAParier } from '#/features/betting/outcomes/Bulle';

/** What a bubble needs besides its label: its insets, the check, the share. */
const AUTOUR = 112;
const LETTRE = 8;

/** Whether two labels can be read whole beside each other: nobody bets on « Plus de 4… » against « Moins de 4… ». */
export const tiennentCoteACote = (issues: readonly Pick<BulleAParier, 'libelle'>[], largeur: number) =>
  issues.every(({ libelle }) => libelle.length * LETTRE <= largeur / 2 - AUTOUR);
