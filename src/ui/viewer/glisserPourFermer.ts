import { elastique } from '#/ui/sheets/elan';
import { inverserElastique, penteBornee, penteElastique } from '#/ui/sheets/lacher';

export const PART_DE_HAUTEUR_QUI_FERME = 0.15;
export const VITESSE_QUI_FERME = 800;
export const TIRAGE_MIN_AVEC_ELAN = 24;

export const ECHELLE_REPOS = 1;
export const ECHELLE_MAX = 4;
/** What a squeeze and a stretch come ever nearer to. */
export const ECHELLE_MIN = 0.85;
export const ECHELLE_PLAFOND = 5;

const BANDE_BASSE = ECHELLE_REPOS - ECHELLE_MIN;
const BANDE_HAUTE = ECHELLE_PLAFOND - ECHELLE_MAX;

export function doitFermerVisionneuse(tirage: number, vitesse: number, hauteur: number) {
  'worklet';
  const distance = Math.abs(tirage);
  const isFlick = Math.abs(vitesse) >= VITESSE_QUI_FERME;
  if (isFlick && Math.sign(vitesse) !== Math.sign(tirage)) return false;
  return distance >= hauteur * PART_DE_HAUTEUR_QUI_FERME || (isFlick && distance >= TIRAGE_MIN_AVEC_ELAN);
}

/** The scale that is shown for the one that the fingers ask for. */
export function echelleElastique(brute: number) {
  'worklet';
  if (brute < ECHELLE_REPOS) return ECHELLE_REPOS - elastique(ECHELLE_REPOS - brute, BANDE_BASSE);
  if (brute > ECHELLE_MAX) return ECHELLE_MAX + elastique(brute - ECHELLE_MAX, BANDE_HAUTE);
  return brute;
}

export function echelleBrute(affichee: number) {
  'worklet';
  if (affichee < ECHELLE_REPOS) return ECHELLE_REPOS - inverserElastique(ECHELLE_REPOS - affichee, BANDE_BASSE);
  if (affichee > ECHELLE_MAX) return ECHELLE_MAX + inverserElastique(affichee - ECHELLE_MAX, BANDE_HAUTE);
  return affichee;
}

export function penteEchelle(affichee: number) {
  'worklet';
  if (affichee < ECHELLE_REPOS) return penteElastique(ECHELLE_REPOS - affichee, BANDE_BASSE);
  if (affichee > ECHELLE_MAX) return penteElastique(affichee - ECHELLE_MAX, BANDE_HAUTE);
  return 1;
}

/** How far from the centre a zoomed picture may rest. */
export function margeDeZoom(echelle: number, cote: number) {
  'worklet';
  return Math.max(0, (cote * (echelle - 1)) / 2);
}

type Release = { type: 'elan' } | { type: 'retour'; cible: number; vitesse: number };

export function lacherZoome(position: number, vitesse: number, marge: number, cote: number): Release {
  'worklet';
  if (Math.abs(position) <= marge) return { type: 'elan' };
  const cible = Math.sign(position) * marge;
  return { type: 'retour', cible, vitesse: vitesse * penteBornee(position, -marge, marge, cote) };
}
