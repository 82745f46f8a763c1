import type { Post } from '#/features/feed/post';
import type { Achievement } from '#/features/members/profileRecords';
import type { Klash } from '#/features/wall/klash';

export const PLAYER_TABS = ['klashs', 'publications', 'succes'] as const;
export type PlayerTab = (typeof PLAYER_TABS)[number];
export type TabState = 'chargement' | 'panne' | 'vide';

export interface ListeDOnglet<Item> {
  liste: readonly Item[];
  enAttente: boolean;
  enPanne: boolean;
}

export interface PlayerLists {
  klashs: ListeDOnglet<Klash>;
  publications: ListeDOnglet<Post>;
  succes: ListeDOnglet<Achievement>;
}

export type CelluleDOnglet = { cle: string } & (
  | { genre: 'etat'; onglet: PlayerTab; etat: TabState }
  | { genre: 'klash'; bet: Klash }
  | { genre: 'publication'; post: Post }
  | { genre: 'succes'; succes: Achievement }
);

export const estCleOnglet = (key: string): key is PlayerTab => PLAYER_TABS.some((tab) => tab === key);

export function ongletOuvert(chosen: PlayerTab | null | undefined, offersKlashs: boolean): PlayerTab {
  const wanted = chosen ?? 'klashs';
  return wanted === 'klashs' && !offersKlashs ? 'publications' : wanted;
}

export const publicationAffichable = (post: Post) => Boolean(post.author && post.reactions);

function etatSansContenu({ enAttente, enPanne }: ListeDOnglet<unknown>): TabState {
  if (enAttente) return 'chargement';
  return enPanne ? 'panne' : 'vide';
}

function itemCells(onglet: PlayerTab, { klashs, publications, succes }: PlayerLists): CelluleDOnglet[] {
  if (onglet === 'klashs') return klashs.liste.map((bet) => ({ genre: 'klash', cle: `klash:${bet.id}`, bet }));
  if (onglet === 'publications') {
    const posts = publications.liste.filter(publicationAffichable);
    return posts.map((post) => ({ genre: 'publication', cle: `publication:${post.id}`, post }));
  }
  return succes.liste.map((one) => ({ genre: 'succes', cle: `succes:${one.id}`, succes: one }));
}

/** A tab's items, whatever its flags say; without any, one cell that tells why. */
export function cellulesDeLOnglet(onglet: PlayerTab, lists: PlayerLists): CelluleDOnglet[] {
  const cells = itemCells(onglet, lists);
  if (cells.length > 0) return cells;
  const etat = etatSansContenu(lists[onglet]);
  return [{ genre: 'etat', cle: `etat:${onglet}:${etat}`, onglet, etat }];
}
