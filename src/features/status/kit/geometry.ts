import { MESURES_V2 } from '#/design/tokens/layout';

export const GEOMETRIE_STATUT = {
  entete: 56,
  sousEntete: 6,
  sousCarte: MESURES_V2.marge,
  barreAction: 52,
  barreFormes: 44,
  bande: 56,
  barreLecteur: 52,
  progression: 3,
  bouton: MESURES_V2.cible,
  cadran: 46,
  avatar: 34,
  retraitLegende: 20,
  largeurLegende: 300,
  disqueAudio: 140,
  boutonAudio: 72,
  disqueSonic: 240,
  photoSondage: 180,
  photoSondageMin: 72,
  issue: 52,
  reactions: 56,
};

/** The width of the ring around what is selected. */
export const ANNEAU_CHOISI = 2;
