import { auCentieme } from '#/ui/qr/qrDots';

/** The card's own size in points. Whoever shows it scales the whole drawing. */
export const CARTE_JOUEUR_V2 = { largeur: 376, hauteur: 560, rayon: 12, marge: 26 };

export const CADRAN = {
  taille: 212,
  rayonCrans: 103,
  crans: 17,
  disque: 192,
  piste: 94.75,
  code: 118,
  photo: 24,
  filet: 1.5,
};

const ECART = 4;
const DEPART = -88;

/** A long name gets smaller letters. An emoji counts as one. */
export function tailleDuPseudo(pseudo: string): number {
  const letters = Array.from(pseudo).length;
  if (letters <= 12) return 44;
  return letters <= 16 ? 36 : 28;
}

/** An arc around the dial's centre; angles in degrees, clockwise from the right. */
export function arc(radius: number, from: number, to: number): string {
  const middle = CADRAN.taille / 2;
  const point = (angle: number) => {
    const radians = (angle * Math.PI) / 180;
    return `${auCentieme(middle + radius * Math.cos(radians))} ${auCentieme(middle + radius * Math.sin(radians))}`;
  };
  const large = to - from > 180 ? 1 : 0;
  return `M${point(from)}A${radius} ${radius} 0 ${large} 1 ${point(to)}`;
}

/** One of the notches, a notch for each predictor tier, clockwise from the top. */
export function arcDuCran(cran: number): string {
  const step = 360 / CADRAN.crans;
  const from = DEPART + cran * step;
  return arc(CADRAN.rayonCrans, from, from + step - ECART);
}

/** The card keeps 7 points free on either side. */
export const echelleDeCarte = (largeurDeFenetre: number) =>
  Math.min(1, Math.max(0.5, (largeurDeFenetre - 14) / CARTE_JOUEUR_V2.largeur));
