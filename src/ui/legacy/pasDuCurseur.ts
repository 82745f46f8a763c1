const centiemes = (valeur: number) => Math.round(valeur * 100) / 100;

interface Bornes {
  minimum: number;
  maximum: number;
}

export const diminuer = (valeur: number, pas: number, { minimum }: Bornes) =>
  Math.max(minimum, centiemes(valeur - pas));
export const augmenter = (valeur: number, pas: number, { maximum }: Bornes) =>
  Math.min(maximum, centiemes(valeur + pas));

/** Where the value lies between its bounds, in percent of the way. */
export const placeSurLaPiste = (valeur: number, { minimum, maximum }: Bornes) =>
  maximum === minimum ? 0 : ((valeur - minimum) / (maximum - minimum)) * 100;
