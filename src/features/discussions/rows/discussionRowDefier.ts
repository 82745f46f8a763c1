import { MOUVEMENT_V2 } from '#/design/tokens/layout';
import { elastique, projeterElan } from '#/ui/sheets/elan';
import { inverserElastique, penteElastique } from '#/ui/sheets/lacher';

// A swipe to the left: travels and offsets are negative.

export const SEUIL_DEFIER = MOUVEMENT_V2.balayageDefier.seuil;
export const DEPART_DEFIER = 12;
export const RENONCEMENT_DROITE = 12;
export const RENONCEMENT_VERTICAL = 10;
export const BATTEMENT_ECLAIR = { echelle: 1.25, monte: 120, descend: 160 } as const;
const RESISTANCE_DEFIER = 0.35;
const DEPASSEMENT_MAX = 64;
const TAUX_DEFIER = 0.99;

export function positionDeRangee(dx: number) {
  'worklet';
  if (-dx <= SEUIL_DEFIER) return Math.min(0, dx);
  return -(SEUIL_DEFIER + elastique(-dx - SEUIL_DEFIER, DEPASSEMENT_MAX, RESISTANCE_DEFIER));
}

export function doigtDeRangee(position: number) {
  'worklet';
  if (-position <= SEUIL_DEFIER) return Math.min(0, position);
  return -(SEUIL_DEFIER + inverserElastique(-position - SEUIL_DEFIER, DEPASSEMENT_MAX, RESISTANCE_DEFIER));
}

export function vitesseDeRangee(position: number, vitesseDoigt: number) {
  'worklet';
  if (position >= 0) return Math.min(0, vitesseDoigt);
  if (-position <= SEUIL_DEFIER) return vitesseDoigt;
  return vitesseDoigt * penteElastique(-position - SEUIL_DEFIER, DEPASSEMENT_MAX, RESISTANCE_DEFIER);
}

export function cranFranchi(position: number) {
  'worklet';
  return -position >= SEUIL_DEFIER;
}

export function cranAJouer(etait: boolean, position: number) {
  'worklet';
  return !etait && cranFranchi(position);
}

export function doitDefier(doigt: number, vitesse: number) {
  'worklet';
  return cranFranchi(doigt + projeterElan(vitesse, TAUX_DEFIER));
}
