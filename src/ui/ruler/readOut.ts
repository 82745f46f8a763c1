import type { RoleV2 } from '#/design/tokens/textRoles';

export const UNITE = 'ZUV';

export type TailleDeMontant = 40 | 36 | 30;

export const ROLE_DU_MONTANT: Record<TailleDeMontant, RoleV2> = {
  40: 'montantMise',
  36: 'montantHeros',
  30: 'montantReglette',
};

/** The field and the amount that it replaces stand at one height: the band below doesn't move. */
export const HAUTEUR_DU_MONTANT = 44;
