/** A number on its way, fast at first. It arrives exactly. */
export function valeurDuTween(depart: number, cible: number, ecoule: number, duree: number) {
  if (ecoule >= duree) return cible;
  return depart + (cible - depart) * (1 - (1 - ecoule / duree) ** 3);
}
