export interface FaitsDuFil {
  /** The rows that the list would show now. */
  elements: number;
  /** Those of them that are no klash. */
  publications: number;
  enLigne: boolean;
  enCours: boolean;
  filEnErreur: boolean;
  murEnErreur?: boolean;
  recherche: boolean;
  filtres: boolean;
}

export type Bandeau = 'horsLigne' | 'pasAJour' | 'panne' | 'klashs';

export type EtatDuFil =
  | { type: 'liste'; bandeau: Bandeau | null }
  | { type: 'horsLigne' | 'chargement' | 'panne' }
  | { type: 'vide'; motif: 'recherche' | 'filtres' | 'rien' };

function bandeauDe({ enLigne, filEnErreur, murEnErreur, publications }: FaitsDuFil): Bandeau | null {
  if (!enLigne) return 'horsLigne';
  if (filEnErreur) return publications > 0 ? 'pasAJour' : 'panne';
  return murEnErreur ? 'klashs' : null;
}

/** The rows with one banner at the most, or one whole view in their place. */
export function etatDuFil(faits: FaitsDuFil): EtatDuFil {
  if (faits.elements > 0) return { type: 'liste', bandeau: bandeauDe(faits) };
  if (!faits.enLigne) return { type: 'horsLigne' };
  if (faits.enCours) return { type: 'chargement' };
  if (faits.filEnErreur || faits.murEnErreur) return { type: 'panne' };
  if (faits.recherche) return { type: 'vide', motif: 'recherche' };
  return { type: 'vide', motif: faits.filtres ? 'filtres' : 'rien' };
}
