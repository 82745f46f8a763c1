import { formatNombre } from '#/core/format/amounts';

const CHIFFRES_MAX = 10;

/** What stays of a typed or pasted amount: its digits. */
export const nettoyerMontant = (texte: string) =>
  texte
    .replace(/[^0-9]/g, '')
    .replace(/^0+(?=[0-9])/, '')
    .slice(0, CHIFFRES_MAX);

/** The amount as the field shows it: plain while it is being typed, grouped otherwise. */
export function montantMontre(valeur: string, enSaisie: boolean): string {
  const montant = Number.parseInt(valeur, 10);
  if (Number.isNaN(montant)) return '';
  return enSaisie ? String(montant) : formatNombre(montant);
}

export interface MontantRapide {
  /** In whole ZUV. */
  zuv: number;
  libelle?: string | undefined;
}

export const MONTANTS_RAPIDES_ZUV: readonly number[] = [1000, 5000, 10_000, 50_000];

export const RAPIDES_PAR_DEFAUT: readonly MontantRapide[] = MONTANTS_RAPIDES_ZUV.map((zuv) => ({ zuv }));

export const rapidesAbordables = (rapides: readonly MontantRapide[], solde: number | null | undefined) =>
  solde == null ? rapides : rapides.filter(({ zuv }) => zuv <= solde);
