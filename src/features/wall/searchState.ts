import type { TFunction } from 'i18next';

export const RECHERCHE_MIN = 2;
export const RECHERCHE_MAX = 100;
const PAGES_MUR_MAX_SANS_RESULTAT = 4;

export const ONGLETS_RECHERCHE = ['posts', 'klashs', 'comptes'] as const;
export type OngletDeRecherche = (typeof ONGLETS_RECHERCHE)[number];

export function etatDeRecherche(saisie: string, terme?: string | null): 'repos' | 'saisie' | 'resultats' {
  const texte = saisie.trim();
  if (texte.length < RECHERCHE_MIN) return 'repos';
  return texte === terme ? 'resultats' : 'saisie';
}

export const assainirSaisie = (texte: string) =>
  texte
    .slice(0, RECHERCHE_MAX)
    // Half an emoji can't be written into an address.
    .replace(/[\ud800-\udbff]$/, '')
    .replace(/[^ -~\u0080-\uffff]/g, '');

interface Avancee {
  ongletKlashs: boolean;
  nbTrouves: number;
  resteDesPages: boolean;
  enChargement: boolean;
  pagesChargees: number;
}

/** An empty list has no end to scroll to: its next pages have to be asked for. */
export const doitChercherPlusLoin = ({
  ongletKlashs,
  nbTrouves,
  resteDesPages,
  enChargement,
  pagesChargees,
}: Avancee) =>
  ongletKlashs && nbTrouves === 0 && resteDesPages && !enChargement && pagesChargees < PAGES_MUR_MAX_SANS_RESULTAT;

export const TEXTE_SANS_RESULTAT = {
  posts: 'wallSearch.noPosts',
  klashs: 'wallSearch.noKlashs',
  comptes: 'wallSearch.noAccounts',
} as const;

interface Annonce {
  resultats: boolean;
  enPanne: boolean;
  enCours: boolean;
  vide: boolean;
  onglet: OngletDeRecherche;
  requete: string;
  t: TFunction;
}

export function annonceDesResultats({ resultats, enPanne, enCours, vide, onglet, requete, t }: Annonce): string | null {
  if (!resultats) return null;
  if (enPanne) return t('search.errorTitle');
  return enCours || !vide ? null : t(TEXTE_SANS_RESULTAT[onglet], { query: requete });
}
