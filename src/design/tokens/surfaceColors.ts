/**
 * Lists fixed colours for surfaces that keep their own look, such as glass, photos, banners and
 * gradients, with a few sizes that belong to them. The values are literals and do not react to the
 * theme by themselves: where a colour depends on it, the entry holds a clair and a sombre value
 * and the reader picks one. In the gradients that carry positions, couleurs and positions pair up
 * by index, so both lists must keep the same length.
 */
export const OBSIDIENNE = {
  texte: '#F6F7F9',
  texteSecondaire: '#BCC3CC',
  surTexte: '#0C0D0F',
  translucide: 'rgba(255,255,255,0.12)',
  translucideContraste: 'rgba(255,255,255,0.24)',
  socle: '#121315',
  filet: 'rgba(255,255,255,0.1)',
  filetVertical: 'rgba(255,255,255,0.16)',
  placeLibreTexte: '#BCC3CC',
  anneauLibre: 'rgba(255,255,255,0.28)',
  anneauLibreFort: '#10B981',
} as const;

export const SUR_IMAGE_V2 = {
  texte: '#FFFFFF',
  ombreTexte: 'rgba(0,0,0,0.45)',
  boutonRond: 'rgba(10,11,12,0.46)',
  boutonRondDense: 'rgba(10,11,12,0.74)',
  boutonRondLisere: 'rgba(255,255,255,0.16)',
  pastille: '#0A0B0C',
  voileLegende: 'rgba(10,11,12,0.66)',
  degrade: ['rgba(10,11,12,0.12)', 'rgba(10,11,12,0.56)'],
} as const;

export const ENCRE_BULLE_MIENNE_V2 = '#FFFFFF';

/**
 * Here clair is the lighter grey, whereas in CAMPS_V2 clair is the darker colour of each pair.
 */
export const GRIS_NEUTRE_BULLE_V2 = {
  clair: '#E1E4E8',
  sombre: '#26282A',
} as const;

/**
 * The keys do not describe the shade: clair holds the deep colour and sombre the pale one.
 */
export const CAMPS_V2 = {
  a: { clair: '#24558F', sombre: '#9CC0F2' },
  b: { clair: '#76540F', sombre: '#DEC596' },
} as const;

/**
 * Whole numbers, unlike the alphas from 0 to 1 in the rgba strings. Both states are denser under
 * sombre, and choisi is at least twice repos.
 */
export const DENSITES_CAMP_V2 = {
  clair: { repos: 9, choisi: 18 },
  sombre: { repos: 13, choisi: 28 },
} as const;

export const LECTEUR_V2 = {
  rond: 'rgba(127,133,142,0.24)',
} as const;

/**
 * Unlike the other objects here this one has no "as const", so its fields are typed boolean and
 * code may branch on either value without the compiler calling a branch impossible.
 */
export const CHOIX_A_TRANCHER = {
  menusAppuiLongRouges: true,
  matiereOrangeePermise: false,
  qrAPoints: true,
};

/**
 * Both text colours are the same white, so colour alone does not set secondary text apart. The key
 * liseré must be spelled with its accent.
 */
export const VERRE = {
  texte: '#FFFFFF',
  texteSecondaire: '#FFFFFF',
  panneau: 'rgba(10,11,12,0.34)',
  pastille: 'rgba(10,11,12,0.74)',
  pastilleForte: '#FFFFFF',
  surPastilleForte: '#0C0D0F',
  contourPanneau: 'rgba(255,255,255,0.2)',
  contourPastille: 'rgba(255,255,255,0.16)',
  liseré: 'rgba(255,255,255,0.14)',
  repli: '#2A2D31',
  repliEtroit: '#2A2D31',
  voile: 'rgba(10,11,12,0.5)',
  voileEtroit: 'rgba(10,11,12,0.55)',
} as const;

export const SUR_PHOTO = {
  texte: '#FFFFFF',
  pastille: 'rgba(10,11,12,0.74)',
  pastilleClaire: '#FFFFFF',
  surPastilleClaire: '#0C0D0F',
} as const;

/**
 * The six colours of degrade come without positions; fonduHaut and fonduBas are given instead. The
 * two middle colours are fully transparent, which leaves the centre uncovered.
 */
export const PROFIL_VERRE = {
  compteurs: '#D4D7DA',
  contourVerre: 'rgba(255,255,255,0.2)',
  pastilleSombre: 'rgba(10,11,12,0.74)',
  avatar: 76,
  bouton: 40,
  ratio: 1.2,
  degrade: {
    couleurs: [
      'rgba(10,11,12,0.56)',
      'rgba(10,11,12,0.44)',
      'rgba(10,11,12,0)',
      'rgba(10,11,12,0)',
      'rgba(10,11,12,0.78)',
      'rgba(10,11,12,0.9)',
    ],
    fonduHaut: 72,
    fonduBas: 128,
  },
  pseudo: { interlettrage: -0.03, interligne: 1.05, maximum: 40, maximumDeuxLignes: 30, seuilDeuxLignes: 28 },
} as const;

/**
 * monIssueFond is opaque, while sonIssueFond lets what lies beneath show through.
 */
export const CONVERSATION = {
  phrase: '#D4D7DA',
  losange: '#D4D7DA',
  anneauAvatar: 'rgba(255,255,255,0.9)',
  arcAnneau: '#FFFFFF',
  pisteAnneau: 'rgba(255,255,255,0.22)',
  monIssueFond: '#14342C',
  monIssueTexte: '#4FD6A1',
  sonIssueFond: 'rgba(10,11,12,0.46)',
  sonIssueTexte: '#FFFFFF',
  largeurBulle: 304,
  largeurDefi: 328,
  rayonBulle: 18,
  rayonQueue: 6,
} as const;

export const LIGUE = {
  banniere: '#1D1F22',
  surBanniereSecondaire: '#BCC3CC',
} as const;

/**
 * The clear ends are written as rgba(10,11,12,0) to keep the hue constant along the fade.
 * Positions are fractions, so bas stretches with its height: its middle stop falls at 52.8 for a
 * height of 132 and at 83.2 for 208.
 */
export const VOILE_LIGUE = {
  haut: {
    couleurs: ['rgba(10,11,12,0.6)', 'rgba(10,11,12,0.5)', 'rgba(10,11,12,0)'],
    positions: [0, 0.6, 1],
    hauteur: 132,
  },
  bas: {
    couleurs: ['rgba(10,11,12,0)', 'rgba(10,11,12,0.72)', 'rgba(10,11,12,0.92)'],
    positions: [0, 0.4, 1],
    compacte: 132,
    complete: 208,
  },
} as const;

/**
 * The equal colours at 0.28 and 0.42 hold a flat, light band between the darker top and bottom.
 */
export const VOILE_HEROS = {
  couleurs: [
    'rgba(10,11,12,0.56)',
    'rgba(10,11,12,0.48)',
    'rgba(10,11,12,0.12)',
    'rgba(10,11,12,0.12)',
    'rgba(10,11,12,0.58)',
    'rgba(10,11,12,0.8)',
    'rgba(10,11,12,0.92)',
  ],
  positions: [0, 0.12, 0.28, 0.42, 0.62, 0.8, 1],
} as const;

/**
 * The first two colours are equal, so the veil stays faint up to 0.34 and darkens only after it.
 */
export const PIECE_JOINTE = {
  pastille: 'rgba(10,11,12,0.74)',
  ratio: 1.6,
  voile: {
    couleurs: ['rgba(10,11,12,0.08)', 'rgba(10,11,12,0.08)', 'rgba(10,11,12,0.64)', 'rgba(10,11,12,0.88)'],
    positions: [0, 0.34, 0.62, 1],
  },
} as const;

/**
 * For EPIC, teinte equals the sombre colour; the other two rarities have a separate teinte.
 */
export const BOUTIQUE = {
  rarete: {
    RARE: { sombre: '#9CC0F2', clair: '#24558F', teinte: '#5899E4' },
    EPIC: { sombre: '#E4BC58', clair: '#7D5C10', teinte: '#E4BC58' },
    LEGENDARY: { sombre: '#EE9A73', clair: '#A0441D', teinte: '#E48258' },
  },
} as const;
