import { formatNombre } from '#/core/format/amounts';

/** The amount as the field shows it when nobody types. */
export function montantMontre(valeur: string): string {
  const montant = Number.parseInt(valeur, 10);
  return Number.isNaN(montant) ? '' : formatNombre(montant);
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
