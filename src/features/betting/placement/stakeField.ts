type EtatDeMise = 'vide' | 'sousMinimum' | 'auSolde' | 'ok';

interface Mise {
  miseCentimes: number;
  plancher: number;
  /** The field has just been brought down to the balance. */
  plafonnee: boolean;
}

export function etatDeMise({ miseCentimes, plancher, plafonnee }: Mise): EtatDeMise {
  if (miseCentimes <= 0) return 'vide';
  if (miseCentimes < plancher) return 'sousMinimum';
  return plafonnee ? 'auSolde' : 'ok';
}

/** Nobody types more than they have. Both in whole ZUV. */
export function plafonnerAuSolde(valeur: string, cap: number): { valeur: string; plafonnee: boolean } {
  const plafonnee = Number.parseInt(valeur, 10) > cap;
  return { valeur: plafonnee ? String(Math.max(0, cap)) : valeur, plafonnee };
}
