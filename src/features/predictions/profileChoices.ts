import type { ObjetArt } from '#/features/shop/art/objetsArt';

export const CHOIX_PROFIL_JOUEUR = { scoreExactPublic: true, insignesDePalierProposes: true };
export const SCORE_EXACT_DES_AUTRES = CHOIX_PROFIL_JOUEUR.scoreExactPublic;

export const INSIGNES_DES_PALIERS: Partial<Record<number, ObjetArt>> = { 1: 'p1', 2: 'p2', 3: 'p3', 4: 'p4', 5: 'p5' };

export const insigneDePalier = (level: number) =>
  (CHOIX_PROFIL_JOUEUR.insignesDePalierProposes && INSIGNES_DES_PALIERS[level]) || null;

interface Succes {
  category?: string | null | undefined;
  code?: string | null | undefined;
}

const CODES_CACHES = ['COMEBACK', 'PERFECT_WEEK', 'PREDICTION_ORACLE'];

/** A profile doesn't tell what its owner won or lost. */
export const succesMontrable = ({ category, code }: Succes) =>
  category !== 'PROFIT' && !CODES_CACHES.includes(code ?? '');

export const succesMontrables = <T extends Succes>(list: readonly T[]) => list.filter(succesMontrable);
