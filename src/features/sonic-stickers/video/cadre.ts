import { borner } from './extrait';

// `largeur` and `hauteur` are the video's own, in pixels. Each worklet stands above those that call it.

/** A square of a video: its corner as shares of the width and the height, its side as a share of the smaller one. */
export interface Cadre {
  x: number;
  y: number;
  cote: number;
}

/** In points, from the corner of the box that shows the video. */
export interface Carre {
  gauche: number;
  haut: number;
  largeur: number;
  hauteur: number;
}

/** Where the video is drawn. `echelle` is in points for a pixel, 0 while a size is missing. */
export interface Affiche extends Carre {
  echelle: number;
}

/** Top or bottom (h, b), left or right (g, d). */
export type Coin = 'hg' | 'hd' | 'bg' | 'bd';
export const COINS: readonly Coin[] = ['hg', 'hd', 'bg', 'bd'];

export const COTE_MIN = 0.35;
/** How far from a corner, in points, a finger takes it. */
export const RAYON_COIN = 28;
const SAME_WITHIN = 0.001;

export function sidesOf(coin: Coin) {
  'worklet';
  return { droite: coin === 'hd' || coin === 'bd', bas: coin === 'bg' || coin === 'bd' };
}

export function cadreCentre(largeur: number, hauteur: number): Cadre {
  if (!(largeur > 0 && hauteur > 0)) return { x: 0, y: 0, cote: 1 };
  const petit = Math.min(largeur, hauteur);
  return { x: (largeur - petit) / 2 / largeur, y: (hauteur - petit) / 2 / hauteur, cote: 1 };
}

export function bornerCadre(cadre: Cadre, largeur: number, hauteur: number): Cadre {
  'worklet';
  if (!(largeur > 0 && hauteur > 0)) return { x: 0, y: 0, cote: 1 };
  const cote = borner(cadre.cote, COTE_MIN, 1);
  const side = cote * Math.min(largeur, hauteur);
  return { x: borner(cadre.x, 0, (largeur - side) / largeur), y: borner(cadre.y, 0, (hauteur - side) / hauteur), cote };
}

export function deplacerCadre(
  depart: Cadre,
  dx: number,
  dy: number,
  echelle: number,
  largeur: number,
  hauteur: number,
): Cadre {
  'worklet';
  if (!(echelle > 0)) return depart;
  const moved = { x: depart.x + dx / echelle / largeur, y: depart.y + dy / echelle / hauteur, cote: depart.cote };
  return bornerCadre(moved, largeur, hauteur);
}

/** About its centre. */
export function redimensionnerCadre(depart: Cadre, facteur: number, largeur: number, hauteur: number): Cadre {
  'worklet';
  if (!(largeur > 0 && hauteur > 0 && facteur > 0)) return depart;
  const cote = borner(depart.cote * facteur, COTE_MIN, 1);
  const inset = ((depart.cote - cote) * Math.min(largeur, hauteur)) / 2;
  return bornerCadre({ x: depart.x + inset / largeur, y: depart.y + inset / hauteur, cote }, largeur, hauteur);
}

/** The opposite corner stays where it is. */
export function redimensionnerDepuisCoin(
  depart: Cadre,
  coin: Coin,
  dx: number,
  dy: number,
  echelle: number,
  largeur: number,
  hauteur: number,
): Cadre {
  'worklet';
  if (!(echelle > 0 && largeur > 0 && hauteur > 0)) return depart;
  const { droite, bas } = sidesOf(coin);
  const petit = Math.min(largeur, hauteur);
  const before = depart.cote * petit;
  const fixedX = depart.x * largeur + (droite ? 0 : before);
  const fixedY = depart.y * hauteur + (bas ? 0 : before);
  const growth = ((droite ? dx : -dx) + (bas ? dy : -dy)) / echelle / 2;
  const room = Math.min(droite ? largeur - fixedX : fixedX, bas ? hauteur - fixedY : fixedY, petit);
  const side = borner(before + growth, COTE_MIN * petit, room);
  const x = (droite ? fixedX : fixedX - side) / largeur;
  const y = (bas ? fixedY : fixedY - side) / hauteur;
  return bornerCadre({ x, y, cote: side / petit }, largeur, hauteur);
}

export function coinSous(px: number, py: number, carre: Carre, rayon: number) {
  'worklet';
  let nearest: Coin | null = null;
  let best = rayon;
  for (const coin of COINS) {
    const { droite, bas } = sidesOf(coin);
    const distance = Math.hypot(
      px - carre.gauche - (droite ? carre.largeur : 0),
      py - carre.haut - (bas ? carre.hauteur : 0),
    );
    if (distance <= best) {
      best = distance;
      nearest = coin;
    }
  }
  return nearest;
}

/** Leaves the middle of even a small square out of its corners' reach. */
export function rayonDePriseInterieur(coteAffiche: number) {
  'worklet';
  return borner(coteAffiche / 4, 0, RAYON_COIN);
}

export function coinSousLeDoigt(px: number, py: number, carre: Carre) {
  'worklet';
  const { gauche, haut, largeur, hauteur } = carre;
  const inside = px >= gauche && px <= gauche + largeur && py >= haut && py <= haut + hauteur;
  return coinSous(px, py, carre, inside ? rayonDePriseInterieur(Math.min(largeur, hauteur)) : RAYON_COIN);
}

/** The whole video, centred in its box, as the player's page draws it. */
export function rectAffiche(boiteLargeur: number, boiteHauteur: number, largeur: number, hauteur: number): Affiche {
  'worklet';
  if (!(boiteLargeur > 0 && boiteHauteur > 0 && largeur > 0 && hauteur > 0)) {
    return { gauche: 0, haut: 0, largeur: boiteLargeur, hauteur: boiteHauteur, echelle: 0 };
  }
  const echelle = Math.min(boiteLargeur / largeur, boiteHauteur / hauteur);
  const l = largeur * echelle;
  const h = hauteur * echelle;
  return { gauche: (boiteLargeur - l) / 2, haut: (boiteHauteur - h) / 2, largeur: l, hauteur: h, echelle };
}

export function rectDuCadre(cadre: Cadre, affiche: Affiche, largeur: number, hauteur: number): Carre {
  'worklet';
  const side = cadre.cote * Math.min(largeur, hauteur) * affiche.echelle;
  return {
    gauche: affiche.gauche + cadre.x * largeur * affiche.echelle,
    haut: affiche.haut + cadre.y * hauteur * affiche.echelle,
    largeur: side,
    hauteur: side,
  };
}

/** Whether it is the square that the server takes when it is given none. */
export function estLeCadreDuServeur(cadre: Cadre, largeur: number, hauteur: number) {
  const centre = cadreCentre(largeur, hauteur);
  return (['x', 'y', 'cote'] as const).every((field) => Math.abs(cadre[field] - centre[field]) < SAME_WITHIN);
}
