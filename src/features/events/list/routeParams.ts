import type { TFunction } from 'i18next';
import { type CategoryKey, libelleCategorie, THEMATIC_TO_CATEGORY_KEY } from '#/features/events/categories';
import { type EventThematic, normalizeThematic } from '#/features/events/thematics';
import type { ParametresDeListe } from './eventsListQuery';
import type { TriDesEvenements } from './sorts';

type Categorie = ParametresDeListe['categorie'];

const TRIS_DES_LIENS = new Map<string, TriDesEvenements>([
  ['closing-soon', 'finProche'],
  ['most-bettors', 'plusDeParis'],
  ['recent', 'recents'],
]);

export const triDepuisRoute = (value?: string | null): TriDesEvenements =>
  TRIS_DES_LIENS.get(value ?? '') ?? 'populaires';

const THEMATIQUE_DE = new Map(
  Object.entries(THEMATIC_TO_CATEGORY_KEY).map(([thematic, key]): [string, EventThematic] => [
    key,
    thematic as EventThematic,
  ]),
);

/** A link names a category by the server's key or by the app's own. */
export function categorieDepuisRoute(value?: string | null): Categorie {
  if (!value) return 'tout';
  const key = value.trim().toLowerCase().replaceAll('-', '_');
  return normalizeThematic(value) ?? THEMATIQUE_DE.get(key) ?? 'tout';
}

export function libelleDeCategorie(thematic: string, translate: TFunction): string {
  const key: CategoryKey = THEMATIC_TO_CATEGORY_KEY[thematic as EventThematic] ?? 'autre';
  return libelleCategorie(key, translate);
}

export function sousLigne(count: number, categorie: Categorie, translate: TFunction): string {
  const counted = translate('refonte.evenements.nEvenements', { count });
  return categorie === 'tout' ? counted : `${counted} · ${libelleDeCategorie(categorie, translate)}`;
}

/** One letter finds everything. */
export const RECHERCHE_MIN = 2;

export function rechercheEnvoyee(text: string): string {
  const trimmed = text.trim();
  return trimmed.length >= RECHERCHE_MIN ? trimmed : '';
}
