import { bulleDIssue, type TintValue } from '#/design/color/outcomeInks';
import type { RefonteV2Colors } from '#/design/tokens/colorSets';
import { COMPOSANTS_V2, HAUTEURS_V2 } from '#/design/tokens/layout';
import type { RoleV2 } from '#/design/tokens/textRoles';

export type TailleDeBulle = 'normale' | 'grande' | 'une' | 'compacte';

interface Mesures {
  hauteur: number;
  libelle: RoleV2;
  part: RoleV2;
  rembourrage: number;
}

const { rembourrage, rembourrageGrand } = COMPOSANTS_V2.bulles;

export const TAILLES_DE_BULLE: Record<TailleDeBulle, Mesures> = {
  normale: { hauteur: HAUTEURS_V2.bulle, libelle: 'issue', part: 'issueGras', rembourrage },
  grande: {
    hauteur: HAUTEURS_V2.bulleGrande,
    libelle: 'issueGrande',
    part: 'partGrande',
    rembourrage: rembourrageGrand,
  },
  une: { hauteur: HAUTEURS_V2.bulleUne, libelle: 'issue', part: 'issueGras', rembourrage },
  compacte: { hauteur: HAUTEURS_V2.bulleCompacte, libelle: 'issuePetite', part: 'issuePetiteGras', rembourrage },
};

/** A share in percent. What isn't a number counts as none. */
export const partBornee = (part: unknown) =>
  typeof part === 'number' && Number.isFinite(part) ? Math.min(100, Math.max(0, part)) : 0;

export function couleursDeBulle(forte: boolean, teinte: TintValue | null, set: RefonteV2Colors) {
  if (forte) return { fond: set.encre, encre: set.surEncre };
  const { fond, encre } = bulleDIssue(teinte, set) ?? { fond: set.secondaire, encre: set.texte };
  return { fond, encre };
}
