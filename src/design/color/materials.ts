import { hslVersHex, replierTeinte, teinteDeCouleur } from '#/design/tokens/colors';
import { degres, depuisHex, rvbVersHsl } from './colorMaths';
import { identiteDe } from './identity';

export interface Arret {
  /** From 0 to 1 along the surface's diagonal. */
  offset: number;
  couleur: string;
  opacite: number;
}

export interface Matiere {
  fond: Arret[];
  filet: Arret[];
}

export const hexVersHsl = (hex: string) => rvbVersHsl(depuisHex(hex));

const BLANC = '#FFFFFF';
const stop = (offset: number, couleur: string, opacite: number): Arret => ({ offset, couleur, opacite });
const glow = (hue: number, lightness = 0.5) => hslVersHex(hue, 0.7, lightness);
const shine = (hue: number) => hslVersHex(hue, 0.75, 0.72);

/** A surface lit by one hue from its corner. */
export function matiereUne(hue: number, lightness = 0.5): Matiere {
  const c = glow(hue, lightness);
  const edge = shine(hue);
  return {
    fond: [stop(0, c, 0.4), stop(0.26, c, 0.1), stop(0.48, c, 0)],
    filet: [
      stop(0, edge, 1),
      stop(0.08, BLANC, 1),
      stop(0.24, c, 0.3),
      stop(0.5, BLANC, 0.12),
      stop(0.62, BLANC, 0.3),
      stop(0.8, BLANC, 0.1),
      stop(1, edge, 1),
    ],
  };
}

const ECART_DES_TEINTES = 35;

/** The neighbouring hue, on the side that keeps clear of violet. */
function neighbour(hue: number) {
  const next = degres(hue + ECART_DES_TEINTES);
  return next >= 225 && next <= 330 ? hue - ECART_DES_TEINTES : hue + ECART_DES_TEINTES;
}

/** A surface lit by two hues, from opposite corners. */
export function matiereDeux(hue: number, second?: number | null): Matiere {
  const other = second ?? neighbour(hue);
  const c = glow(hue);
  const c2 = glow(other);
  const edge = shine(hue);
  const edge2 = shine(other);
  return {
    fond: [
      stop(0, c, 0.36),
      stop(0.26, c, 0.1),
      stop(0.46, c, 0),
      stop(0.62, c2, 0),
      stop(0.84, c2, 0.09),
      stop(1, c2, 0.3),
    ],
    filet: [
      stop(0, edge, 1),
      stop(0.08, BLANC, 1),
      stop(0.22, edge2, 1),
      stop(0.4, c2, 0.35),
      stop(0.52, edge, 1),
      stop(0.6, BLANC, 1),
      stop(0.74, edge2, 1),
      stop(0.9, c, 0.35),
      stop(1, edge, 1),
    ],
  };
}

/** The hue that stands for a member: that of their picture, else that of their generated one. */
export function teinteDuJoueur(identifier: string | null | undefined, color?: string | null) {
  const own = teinteDeCouleur(color) ?? teinteDeCouleur(identiteDe(identifier || 'joueur').ambiance.haut);
  return replierTeinte(own ?? 0);
}

export const matiereDuJoueur = (identifier: string | null | undefined, color?: string | null) =>
  matiereDeux(teinteDuJoueur(identifier, color));
