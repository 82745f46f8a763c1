import { teinteDeCouleur } from '#/design/tokens/hues';
import { CHOIX_A_TRANCHER } from '#/design/tokens/surfaceColors';

/** The hue that lights a card. Orange means urgency, so a photo of that colour lights nothing. */
export function teinteDuKlash(couleur: string | null | undefined): number | null {
  const teinte = teinteDeCouleur(couleur);
  const orangee = teinte !== null && teinte > 15 && teinte < 62;
  return orangee && !CHOIX_A_TRANCHER.matiereOrangeePermise ? null : teinte;
}
