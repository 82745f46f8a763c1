import type { DiscoverProfile, TopPredictorProfile } from '#/features/social/discovery/discoverProfile';
import type { RailKind } from '#/features/social/discovery/railPages';

export const FILTRES = ['tous', 'topDevins', 'suggeres', 'tendances'] as const;
export type FiltreDecouvrir = (typeof FILTRES)[number];

export type RailId = RailKind | 'topPredictors';

export interface RailDecouvrir {
  rail: RailKind;
  titre: string;
  requete: {
    isLoading: boolean;
    isLoadingError: boolean;
    hasNextPage: boolean;
    isFetchingNextPage: boolean;
    isFetchNextPageError: boolean;
    fetchNextPage: () => unknown;
    refetch: () => unknown;
  };
  profils: readonly DiscoverProfile[];
  /** How many to show. Without it all are shown, and more can be asked for. */
  apercu?: number;
  onToutVoir?: () => void;
}

export interface Pied {
  rail: RailId;
  titre: string;
  etat: 'panne' | 'panneSuite' | 'chargement' | 'suite' | 'fin';
  onVoirPlus: () => unknown;
  onReessayer: () => unknown;
}

export type ElementDeRail =
  | { genre: 'entete'; rail: RailId; titre: string; onToutVoir?: () => void }
  | { genre: 'squelette'; rail: RailId }
  | { genre: 'carte'; rail: 'topPredictors'; profil: TopPredictorProfile; colonne: number }
  | { genre: 'rangee'; rail: RailKind; profil: DiscoverProfile; premiere: boolean }
  | ({ genre: 'pied' } & Pied);

export const sansApercu = ({ apercu: _apercu, onToutVoir: _onToutVoir, ...rail }: RailDecouvrir): RailDecouvrir => rail;

function footerState({ requete, apercu }: RailDecouvrir): Pied['etat'] {
  if (requete.isLoadingError) return 'panne';
  if (apercu !== undefined) return 'fin';
  if (requete.isFetchingNextPage) return 'chargement';
  if (requete.isFetchNextPageError) return 'panneSuite';
  return requete.hasNextPage ? 'suite' : 'fin';
}

function elementsOf(one: RailDecouvrir): ElementDeRail[] {
  const { rail, titre, requete, profils, apercu, onToutVoir } = one;
  const { isLoading, isLoadingError, hasNextPage, fetchNextPage, refetch } = requete;
  if (!isLoading && !isLoadingError && profils.length === 0 && !hasNextPage) return [];
  const body: ElementDeRail[] = isLoading
    ? [{ genre: 'squelette', rail }]
    : profils.slice(0, apercu).map((profil, place) => ({ genre: 'rangee', rail, profil, premiere: place === 0 }));
  const etat = footerState(one);
  const onReessayer = isLoadingError ? refetch : fetchNextPage;
  const footer: ElementDeRail[] =
    etat === 'fin' ? [] : [{ genre: 'pied', rail, titre, etat, onVoirPlus: fetchNextPage, onReessayer }];
  return [{ genre: 'entete', rail, titre, onToutVoir }, ...body, ...footer];
}

export const elementsDesRails = (rails: readonly RailDecouvrir[]) => rails.flatMap(elementsOf);

export function elementsDesTopDevins(
  profils: readonly TopPredictorProfile[],
  chargement: boolean,
  titre: string,
): ElementDeRail[] {
  const rail = 'topPredictors';
  if (!chargement && profils.length === 0) return [];
  const body: ElementDeRail[] = chargement
    ? [{ genre: 'squelette', rail }]
    : profils.map((profil, place) => ({ genre: 'carte', rail, profil, colonne: place % 2 }));
  return [{ genre: 'entete', rail, titre }, ...body];
}

export function largeurDElement(layout: { span?: number }, { genre }: ElementDeRail) {
  layout.span = genre === 'carte' ? 1 : 2;
}

/** A member who stands in two rails has two keys. */
export const cleDElement = (element: ElementDeRail) =>
  `${element.genre}-${element.rail}${'profil' in element ? `-${element.profil.id}` : ''}`;

export const genreDElement = ({ genre }: ElementDeRail) => genre;
