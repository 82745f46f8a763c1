import { procheDuVertMaison } from '#/design/color/outcomeInks';
import type { RefonteV2Colors } from '#/design/tokens/colorSets';
import { COMPOSANTS_V2, HAUTEURS_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import type { RoleV2 } from '#/design/tokens/textRoles';

export type VarianteDeBouton = 'principal' | 'neutre' | 'encre' | 'texte';
export type TailleDeBouton = 'petit' | 'normal' | 'grand' | 'feuille' | 'tresGrand';

export interface Aplat {
  fond: string;
  encre: string;
}

const COULEURS: Record<VarianteDeBouton, { fond?: keyof Fonds; encre: keyof Fonds }> = {
  principal: { fond: 'vert', encre: 'surVert' },
  neutre: { fond: 'secondaire', encre: 'texte' },
  encre: { fond: 'encre', encre: 'surEncre' },
  texte: { encre: 'texte' },
};
type Fonds = Pick<RefonteV2Colors, 'vert' | 'surVert' | 'secondaire' | 'texte' | 'encre' | 'surEncre'>;

interface Etat {
  variante: VarianteDeBouton;
  inactif: boolean;
  aplat?: Aplat;
}

/** Green means "go" and belongs to the main action: a fill of its own that comes near it is refused. */
export function couleursDuBouton({ variante, inactif, aplat }: Etat, set: RefonteV2Colors) {
  const { fond, encre } = COULEURS[variante] ?? COULEURS.texte;
  if (inactif) return { fond: fond && set.secondaire, encre: set.desactive, propre: false };
  if (aplat && !procheDuVertMaison(aplat.fond, set)) return { ...aplat, propre: true };
  return { fond: fond && set[fond], encre: set[encre], propre: false };
}

interface Mesures {
  hauteur: number;
  rayon: number;
  rembourrage: number;
  icone: number;
  typo: RoleV2;
}

const { rembourrage, rembourragePetit } = COMPOSANTS_V2.bouton;
const mesures = (hauteur: number, rayon: number): Mesures => ({
  hauteur,
  rayon,
  rembourrage,
  icone: 18,
  typo: 'bouton',
});

export const TAILLES: Record<TailleDeBouton, Mesures> = {
  petit: {
    hauteur: HAUTEURS_V2.boutonPetit,
    rayon: RAYONS_V2.bouton,
    rembourrage: rembourragePetit,
    icone: 16,
    typo: 'boutonPetit',
  },
  normal: mesures(HAUTEURS_V2.bouton, RAYONS_V2.bouton),
  grand: mesures(HAUTEURS_V2.boutonGrand, RAYONS_V2.boutonGrand),
  feuille: mesures(HAUTEURS_V2.boutonFeuille, RAYONS_V2.boutonGrand),
  tresGrand: mesures(HAUTEURS_V2.boutonTresGrand, RAYONS_V2.boutonGrand),
};

/** What a control lower than a finger needs above and below. */
export function margeTactile(hauteur: number) {
  const marge = Math.max(0, (MESURES_V2.cible - hauteur) / 2);
  return marge > 0 ? { top: marge, bottom: marge } : undefined;
}
