import { COMPOSANTS_V2 } from '#/design/tokens/layout';

export const { trait, periode } = COMPOSANTS_V2.hachures;

/** The stripes that fill a box and one step on each side of it, as one path. */
export function rayures(largeur: number, hauteur: number) {
  let path = '';
  for (let x = -hauteur; x <= largeur + 2 * periode; x += periode) path += `M${x} ${hauteur}L${x + hauteur} 0`;
  return path;
}
