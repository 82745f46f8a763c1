/*
 * Defines the text roles of the app in two tables and turns them into ready text styles. Each row
 * goes through role or chiffres, which attach a scaling variant and a weight to the face and
 * measures. When the module loads, both tables are converted once for dark and once for light, and
 * the lookup functions then only pick from those results. Sizes are used as written: the raise of
 * tailleTexte is not applied here.
 */
import { bodyFont, type FaceKey, type FaceName, fontFamily } from './fonts';
import type { TextVariant } from './textVariants';
import type { TextStyleV2 } from './typeScale';

/** No text of the app is drawn smaller. */
export const TAILLE_MIN_V2 = 11;

/**
 * A text style plus two notes for other code; styles removes both notes before a style is handed
 * out.
 */
interface RoleDeTexte extends TextStyleV2 {
  /** Decides how far the system font size may enlarge the role. */
  variante: TextVariant;
  graisse: string;
}

/**
 * Weights are strings because that is how React Native's fontWeight takes them. The keys also
 * limit which faces a role may name.
 */
const GRAISSES = { regular: '400', medium: '500', semiBold: '600', bold: '700' } as const satisfies Partial<
  Record<FaceKey, string>
>;

/**
 * Family and weight both derive from the one face argument, so a row cannot make them disagree.
 */
const role = (
  variante: TextVariant,
  face: keyof typeof GRAISSES,
  fontSize: number,
  lineHeight: number,
  letterSpacing: number,
): RoleDeTexte => ({
  variante,
  fontFamily: fontFamily[face],
  fontSize,
  lineHeight,
  letterSpacing,
  graisse: GRAISSES[face],
});

/** A role whose digits all have one width, so that a changing figure stays in place. */
const chiffres = (...design: Parameters<typeof role>): RoleDeTexte => ({
  ...role(...design),
  fontVariant: ['tabular-nums'],
});

/**
 * Rows read: scaling variant, face, size, line height, letter spacing. The spacing is in points,
 * not a part of the size as in typeScale.ts, so it has to be set again when a size changes.
 * Figures that may change in place use chiffres; a row that uses role has no tabular digits. The
 * raw rows know nothing of darkness, so the face to draw with comes from styleTexteV2 or
 * familleV2.
 */
export const TYPO_V2 = {
  titreBienvenue: role('h1', 'bold', 40, 44, -1.8),
  titreEntree: role('h1', 'bold', 28, 34, -0.9),
  titreEcran: role('h1', 'bold', 24, 30, -0.75),
  titreEtat: role('h2', 'semiBold', 20, 26, -0.5),
  titreFeuille: role('h2', 'semiBold', 20, 25, -0.5),
  titreSection: role('h2', 'semiBold', 20, 25, -0.5),
  titreEntete: role('h3', 'semiBold', 17, 22, -0.35),
  titreDialogue: role('h3', 'semiBold', 18, 23, -0.4),
  titreEvenement: role('h4', 'semiBold', 15, 20, -0.2),
  titreCarte: role('h4', 'semiBold', 15, 20, -0.2),
  titreCarteLu: role('h4', 'regular', 15, 20, -0.1),
  nomPalier: role('h2', 'bold', 22, 27, -0.6),
  corps: role('body', 'regular', 15, 22, 0),
  corpsFort: role('body', 'medium', 15, 20, -0.1),
  corpsSerre: role('bodySmall', 'regular', 14, 19, 0),
  corpsSerreFort: role('bodySmall', 'medium', 14, 19, -0.05),
  corpsSerreGras: role('bodySmall', 'semiBold', 14, 19, -0.05),
  libelle: role('label', 'medium', 13, 17, 0),
  meta: role('caption', 'regular', 13, 17, 0),
  metaFort: role('caption', 'medium', 13, 17, 0),
  metaGras: role('caption', 'semiBold', 13, 17, 0),
  petit: role('captionSmall', 'regular', 12, 15, 0),
  petitGras: role('captionSmall', 'semiBold', 12, 15, 0),
  bouton: role('button', 'semiBold', 16, 21, -0.2),
  boutonPetit: role('buttonSmall', 'semiBold', 14, 18, -0.1),
  onglet: role('label', 'medium', 15, 20, -0.15),
  ongletActif: role('label', 'semiBold', 15, 20, -0.2),
  puce: role('labelSmall', 'medium', 14, 18, -0.05),
  puceChoisie: role('labelSmall', 'semiBold', 14, 18, -0.1),
  montantMise: chiffres('amountLarge', 'semiBold', 40, 44, -1.4),
  montantHeros: chiffres('amountLarge', 'semiBold', 36, 40, -1.25),
  montantReglette: chiffres('amountLarge', 'semiBold', 30, 34, -1),
  montantFort: chiffres('amount', 'semiBold', 24, 29, -0.65),
  montant: chiffres('amount', 'semiBold', 22, 27, -0.55),
  montantCompact: chiffres('amount', 'semiBold', 20, 25, -0.45),
  gainPossible: chiffres('amount', 'semiBold', 20, 25, -0.45),
  compteSucces: chiffres('amountLarge', 'semiBold', 32, 36, -1),
  unite: role('amount', 'medium', 16, 21, -0.1),
  uniteSerree: role('amount', 'medium', 13, 17, 0),
  issue: role('label', 'medium', 15, 20, -0.15),
  issueGras: chiffres('label', 'semiBold', 15, 20, -0.1),
  issuePetite: role('labelSmall', 'medium', 13, 17, -0.05),
  issuePetiteGras: chiffres('labelSmall', 'semiBold', 13, 17, -0.1),
  issueMoyenne: role('label', 'semiBold', 16, 21, -0.25),
  issueGrande: role('label', 'semiBold', 17, 22, -0.3),
  partMoyenne: chiffres('amount', 'semiBold', 20, 25, -0.45),
  partGrande: chiffres('amount', 'semiBold', 18, 23, -0.4),
  auteurStatut: role('label', 'semiBold', 15, 19, -0.2),
  chronoStatut: chiffres('amountLarge', 'medium', 44, 50, -1.8),
  legendeStatut: role('body', 'medium', 17, 23, -0.2),
  legendeStatutForte: role('h3', 'semiBold', 20, 27, -0.4),
};

/**
 * Role names shared with TYPO_V2 carry equal numbers today but are separate rows, so an edit in
 * one table does not reach the other. The smallest rows, palierJoueur and compteur, sit exactly at
 * TAILLE_MIN_V2, which a test enforces for both tables.
 */
export const TYPO = {
  titreSection: role('h2', 'semiBold', 20, 25, -0.5),
  titreCarte: role('h4', 'semiBold', 15, 20, -0.2),
  titreFeuille: role('h2', 'semiBold', 20, 25, -0.5),
  titreRail: role('h4', 'semiBold', 15, 20, -0.2),
  titreSurPhoto: role('h3', 'semiBold', 18, 23, -0.4),
  lienSection: role('bodySmall', 'medium', 14, 19, -0.05),
  nomPublication: role('bodySmall', 'semiBold', 15, 20, -0.2),
  palierJoueur: chiffres('captionSmall', 'semiBold', 11, 14, 0),
  corps: role('body', 'regular', 15, 22, 0),
  corpsFort: role('body', 'medium', 15, 20, -0.1),
  corpsGras: chiffres('body', 'semiBold', 15, 20, -0.2),
  meta: role('caption', 'regular', 13, 17, 0),
  metaFort: role('caption', 'medium', 13, 17, 0),
  metaGras: role('caption', 'semiBold', 13, 17, 0),
  metaPetit: role('captionSmall', 'regular', 12, 15, 0),
  metaPetitFort: role('captionSmall', 'medium', 12, 15, 0),
  petit: role('captionSmall', 'regular', 12, 15, 0),
  petitFort: role('captionSmall', 'medium', 12, 15, 0),
  petitGras: role('captionSmall', 'semiBold', 12, 15, 0),
  bouton: role('button', 'semiBold', 16, 21, -0.2),
  boutonGras: role('button', 'bold', 16, 21, -0.25),
  boutonPetit: role('buttonSmall', 'semiBold', 14, 18, -0.1),
  boutonProfil: role('buttonSmall', 'semiBold', 14, 18, -0.1),
  onglet: role('label', 'medium', 15, 20, -0.15),
  ongletActif: role('label', 'semiBold', 15, 20, -0.2),
  puce: role('labelSmall', 'medium', 14, 18, -0.05),
  pastille: role('caption', 'semiBold', 12, 16, 0),
  compteur: chiffres('badge', 'bold', 11, 14, 0),
  compteurProfil: role('bodySmall', 'regular', 14, 19, 0),
  compteurProfilGras: chiffres('bodySmall', 'semiBold', 14, 19, -0.1),
  issue: role('label', 'medium', 15, 20, -0.15),
  part: chiffres('label', 'medium', 15, 20, -0.15),
  partForte: chiffres('label', 'semiBold', 15, 20, -0.2),
  partGras: chiffres('amount', 'semiBold', 18, 23, -0.4),
  saisieMontant: chiffres('amountLarge', 'semiBold', 30, 36, -0.26),
};

/**
 * Derived from the table, so adding a row is enough to make its name valid.
 */
export type RoleV2 = keyof typeof TYPO_V2;
export type Role = keyof typeof TYPO;

/**
 * Only the regular face depends on darkness. In light mode corps is drawn with Geist_500Medium,
 * while a bold title keeps its face.
 */
const faceFor = (face: FaceName, sombre: boolean) => (face === fontFamily.regular ? bodyFont(sombre) : face);

/**
 * Converts a whole table for one darkness, leaving the source rows untouched.
 */
function styles<K extends string>(table: Record<K, RoleDeTexte>, sombre: boolean) {
  // Pulling variante and graisse out leaves just real style fields in the rest, where fontVariant
  // survives if the row has it. The new fontFamily must come after the spread, or the row's own
  // face would win.
  const entries = Object.entries<RoleDeTexte>(table).map(([name, { variante, graisse, ...style }]) => [
    name,
    { ...style, fontFamily: faceFor(style.fontFamily, sombre) },
  ]);
  // Object.fromEntries forgets the key names. The cast restores them and holds because the mapping
  // keeps each key.
  return Object.fromEntries(entries) as Record<K, TextStyleV2>;
}

/**
 * Built once so that a role yields the same object on each lookup. These objects are shared by all
 * callers and must not be modified.
 */
const STYLES_V2 = { sombre: styles(TYPO_V2, true), clair: styles(TYPO_V2, false) };
const STYLES = { sombre: styles(TYPO, true), clair: styles(TYPO, false) };

/**
 * Darkness defaults to true: a caller in light mode that leaves it out gets the dark face for
 * regular roles.
 */
export const styleTexteV2 = (name: RoleV2, sombre = true) => STYLES_V2[sombre ? 'sombre' : 'clair'][name];
export const familleV2 = (name: RoleV2, sombre = true) => styleTexteV2(name, sombre).fontFamily;
export const styleTexte = (name: Role, sombre = true) => STYLES[sombre ? 'sombre' : 'clair'][name];
