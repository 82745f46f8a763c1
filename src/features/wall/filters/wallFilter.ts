import type { TFunction } from 'i18next';
import { HEURE, instantDe } from '#/core/format/dates';
import { serverNow } from '#/core/serverClock';
import { getCategory, libelleCategorie } from '#/features/events/categories';

export const TRIS = [
  { valeur: 'recent', cle: 'wall.sortRecent' },
  { valeur: 'amount', cle: 'wall.sortAmount' },
  { valeur: 'closing', cle: 'wall.sortClosing' },
] as const;

export const FENETRES_ECHEANCE = [
  { heures: 1, cle: 'wall.filterClosing1h' },
  { heures: 6, cle: 'wall.filterClosing6h' },
  { heures: 24, cle: 'wall.filterClosing24h' },
] as const;

export const AFFICHAGES = [
  { valeur: 'tout', cle: 'feed.showAll' },
  { valeur: 'posts', cle: 'feed.showPosts' },
  { valeur: 'klashs', cle: 'feed.showKlashs' },
] as const;

export type WallSort = (typeof TRIS)[number]['valeur'];
export type Affichage = (typeof AFFICHAGES)[number]['valeur'];

/** It is part of a cache key: what restricts nothing is absent, never false, 0 or null. Amounts are in hundredths. */
export interface WallFilter {
  sort?: WallSort;
  affordable?: true;
  anonymousOnly?: true;
  negotiableOnly?: true;
  minAmount?: number;
  maxAmount?: number;
  category?: string;
  closingBefore?: string;
}

/** What a list may ask for beside the member's filter. */
export interface WallRequest extends WallFilter {
  mine?: true;
  q?: string;
  eventId?: string;
  userId?: string;
}

const BASCULES = ['affordable', 'anonymousOnly', 'negotiableOnly'] as const;
const VALEURS = ['minAmount', 'maxAmount', 'category', 'closingBefore'] as const;

export const TRI_PAR_DEFAUT = 'recent';
export const FILTRES_PAR_DEFAUT: Readonly<WallFilter> = { sort: TRI_PAR_DEFAUT };

function avec<Champ extends keyof WallFilter>(filtre: WallFilter, champ: Champ, valeur: WallFilter[Champ] | null) {
  const copie: WallFilter = { ...filtre, [champ]: valeur };
  if (valeur == null) delete copie[champ];
  return copie;
}

export const compterFiltresActifs = (filtre: WallFilter) =>
  Number((filtre.sort ?? TRI_PAR_DEFAUT) !== TRI_PAR_DEFAUT) +
  BASCULES.filter((champ) => filtre[champ] === true).length +
  VALEURS.filter((champ) => filtre[champ] !== undefined).length;

export const estEtatParDefaut = (filtre: WallFilter) => compterFiltresActifs(filtre) === 0;

export const reinitialiser = (): WallFilter => ({ ...FILTRES_PAR_DEFAUT });

export const basculer = (filtre: WallFilter, champ: (typeof BASCULES)[number]) =>
  avec(filtre, champ, filtre[champ] === true ? null : true);

export const choisirTri = (filtre: WallFilter, tri: WallSort) => avec(filtre, 'sort', tri);

export const choisirCategorie = (filtre: WallFilter, categorie: string | null | undefined) =>
  avec(filtre, 'category', categorie);

export const choisirEcheance = (filtre: WallFilter, heures: number | null | undefined, maintenant = serverNow()) =>
  avec(filtre, 'closingBefore', heures == null ? null : new Date(maintenant + heures * HEURE).toISOString());

/** What had to close before an instant that is over can't be taken any more: the filter would leave nothing else. */
export function sansEcheancePassee<Filtre extends WallFilter>(filtre: Filtre, maintenant = serverNow()) {
  const { closingBefore, ...reste } = filtre;
  return (instantDe(closingBefore) ?? 0) > maintenant ? filtre : reste;
}

export const choisirBorne = (
  filtre: WallFilter,
  champ: 'minAmount' | 'maxAmount',
  centimes: number | null | undefined,
) => avec(filtre, champ, centimes != null && Number.isFinite(centimes) && centimes > 0 ? centimes : null);

/** One choice for each category of the app, under the first served value that stands for it. */
export function categoriesSansDoublon(servies: readonly string[], t: TFunction) {
  const choix = new Map<string, { valeur: string; libelle: string }>();
  for (const valeur of servies) {
    const { key } = getCategory(valeur);
    if (!choix.has(key)) choix.set(key, { valeur, libelle: libelleCategorie(key, t) });
  }
  return [...choix.values()];
}

/** Among posts, klashs always come newest first; the category is the feed's own. */
export const filtresMurPourRequete = (affichage: Affichage, filtre: WallFilter, categorie: string | null | undefined) =>
  choisirCategorie(affichage === 'tout' ? choisirTri(filtre, TRI_PAR_DEFAUT) : filtre, categorie || null);

/** The number on the feed's filter button. */
export const compterFiltresDuMur = (affichage: Affichage, categorie: string | null | undefined, filtre: WallFilter) =>
  Number(affichage !== 'tout') + compterFiltresActifs(filtresMurPourRequete(affichage, filtre, categorie));
