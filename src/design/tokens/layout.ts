/**
 * Holds the fixed measures of the interface as plain objects: gaps, radii, heights, sizes inside
 * components, avatar sizes and motion values. Nothing is computed here and no object refers to
 * another, so a measure that recurs is written out again and its copies must be changed by hand.
 * Apart from the avatar list, the objects are not typed as readonly, and a write to one would
 * reach every importer.
 */
export const ESPACES_V2 = { micro: 2, xs: 4, s: 6, m: 8, ml: 12, l: 16, lx: 20, xl: 28, xxl: 40 };

export const MESURES_V2 = {
  marge: 16,
  retraitTexte: 20,
  cible: 48,
  boutonEntete: 48,
  entete: 56,
  sections: 36,
  sectionsDenses: 28,
};

/**
 * A radius of 9999 exceeds half of any real box, so rond closes the corners completely whatever
 * the height.
 */
export const RAYONS_V2 = {
  puce: 12,
  pastille: 8,
  bouton: 14,
  boutonGrand: 16,
  champ: 16,
  bulle: 12,
  vignette: 10,
  carteListe: 18,
  carteKlash: 20,
  groupe: 18,
  bloc: 18,
  feuille: 28,
  dialogue: 26,
  rond: 9999,
};

export const HAUTEURS_V2 = {
  rangee: 56,
  bouton: 44,
  boutonPetit: 36,
  boutonGrand: 48,
  boutonTresGrand: 56,
  boutonFeuille: 52,
  champ: 48,
  onglet: 44,
  pastille: 24,
  puce: 36,
  puceGrande: 40,
  segment: 36,
  bulle: 48,
  bulleCompacte: 36,
  bulleGrande: 60,
  bulleUne: 54,
};

/**
 * Some numbers depend on each other. In interrupteur, a curseur of 24 with a retrait of 3 on both
 * sides fills the hauteur of 30. In segments, rayonPiste is rayon plus rembourrage, 12 + 6 = 18
 * and 8 + 3 = 11 when compact, which keeps the inner and outer curves parallel.
 */
export const COMPOSANTS_V2 = {
  actionCollee: { haut: 12, bas: 16, cotes: 16 },
  blason: { mobile: 56, largeur: 64, hauteur: 72 },
  bouton: { rembourrage: 20, rembourragePetit: 14 },
  bulles: { ecart: 8, rembourrage: 14, rembourrageGrand: 16 },
  carteKlash: {
    avatar: 32,
    bouton: 36,
    rayonBouton: 14,
    rembourrage: 16,
    vignette: { largeur: 56, hauteur: 42 },
    filetVertical: { largeur: 1, hauteur: 28 },
    pique: { trait: 2, retrait: 12 },
  },
  caseACocher: { taille: 22, rayon: 7 },
  champ: { rembourrage: 16, contourActif: 1.5 },
  dialogue: { haut: 24, bas: 20, cotes: 20, marge: 28, bouton: 48 },
  etat: { haut: 96, cotes: 40 },
  feuille: { haut: 8, bas: 16, cotes: 16, poignee: { largeur: 36, hauteur: 4, apres: 12 } },
  filEtapes: { ecart: 6, trait: 4 },
  hachures: { trait: 1.5, periode: 6 },
  interrupteur: { largeur: 50, hauteur: 30, curseur: 24, retrait: 3 },
  onglets: { ecart: 24, trait: 2 },
  perche: { remontee: 18, anneau: 2, chevauchement: 8, maximum: 3, taille: 26 },
  puce: { rembourrage: 14 },
  radio: { taille: 22, pleine: 7, vide: 1.5 },
  rangee: { ecart: 14, icone: 22, rembourrageH: 16, rembourrageV: 10 },
  registre: { rembourrage: 7, hauteurReleve: 44 },
  reglette: {
    bande: 56,
    petitTrait: 12,
    grandTrait: 60,
    hauteurPetitTrait: 10,
    hauteurGrandTrait: 20,
    curseur: { largeur: 3, hauteur: 26 },
    fondu: 56,
    rembourrageHaut: 20,
    rembourrageBas: 12,
  },
  repartition: { hauteur: 8, hauteurFine: 4, ecart: 2 },
  segments: {
    rembourrage: 6,
    rayon: 12,
    rayonPiste: 18,
    compact: { hauteur: 28, rayon: 8, rayonPiste: 11, rembourrage: 3 },
  },
};

/**
 * The fixed length makes the compiler reject a list that gains or loses a size until this type
 * changes too.
 */
type Sizes = readonly [number, number, number, number, number, number, number];
/**
 * Sizes ascend and have no names, so inserting one shifts the position of those after it.
 */
export const AVATARS_V2: Sizes = [20, 26, 32, 40, 48, 64, 88];

export const MOUVEMENT_V2 = {
  fonduReduit: 150,
  feuilleMontee: 320,
  graphe: { pointGrossit: 240 },
  duelComplete: { avatar: 320 },
  capsule: { texte: 220, battement: 1800 },
  avatarsPerches: { duree: 220, decalage: 45 },
  remplissageBulle: { duree: 520, delai: 80 },
  hachures: { periode: 1600 },
  placeLibre: { periode: 2400 },
  balayageDefier: { seuil: 96 },
};

/**
 * Repeats the nine steps of ESPACES_V2 as separate literals and adds two margins.
 */
export const ESPACES = {
  micro: 2,
  xs: 4,
  s: 6,
  m: 8,
  ml: 12,
  l: 16,
  lx: 20,
  xl: 28,
  xxl: 40,
  marge: 16,
  margeEtroite: 12,
};

/**
 * Not interchangeable with RAYONS_V2: vignette is 6 here and 10 there, though feuille, pastille
 * and rond agree.
 */
export const RAYONS = { carte: 20, controle: 14, feuille: 28, pastille: 8, rond: 9999, vignette: 6 };

export const HAUTEURS = {
  cible: 48,
  petitBouton: 36,
  boutonLigne: 48,
  boutonFeuille: 52,
  issue: 48,
  issueCompacte: 36,
  onglet: 44,
  pastille: 24,
  puce: 36,
  rangeeMarche: 56,
  rangeeReglage: 60,
};

/**
 * The rayon is half the hauteur, which makes the ends fully round.
 */
export const POIGNEE = { largeur: 36, hauteur: 4, rayon: 2, avant: 8, apres: 12 };

export const OPACITE = { eteinte: 0.6 };
