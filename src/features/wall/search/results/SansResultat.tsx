import { useTranslation } from 'react-i18next';
import { SqueletteResultats } from '#/features/wall/search/rows/SqueletteResultats';
import { annonceDesResultats, type OngletDeRecherche, TEXTE_SANS_RESULTAT } from '#/features/wall/searchState';
import { useAnnonceIOS } from '#/ui/motion/useAnnonceIOS';
import { EtatV2 } from '#/ui/sheets/EtatV2';

interface Props {
  onglet: OngletDeRecherche;
  terme: string;
  enPanne: boolean;
  enCours: boolean;
  onReessayer: () => void;
  /** Given while filters narrow the search. */
  onEffacerFiltres?: (() => void) | undefined;
}

export const estEnPanne = ({ isError, isPaused }: { isError: boolean; isPaused: boolean }) => isError || isPaused;

/** What a tab shows while it has no row: why, or that they are on their way. */
export function SansResultat({ onglet, terme, enPanne, enCours, onReessayer, onEffacerFiltres }: Props) {
  const { t } = useTranslation();
  useAnnonceIOS(annonceDesResultats({ resultats: true, enPanne, enCours, vide: true, onglet, requete: terme, t }));
  if (enPanne) {
    const action = { libelle: t('common.retry'), onPress: onReessayer };
    return <EtatV2 action={action} compact phrase={t('wall.errorBody')} titre={t('search.errorTitle')} type="erreur" />;
  }
  if (enCours) return <SqueletteResultats />;
  return (
    <EtatV2
      action={onEffacerFiltres && { libelle: t('wall.filterReset'), onPress: onEffacerFiltres }}
      compact
      icone="search"
      phrase={t(onEffacerFiltres ? 'wallSearch.conseilFiltres' : `wallSearch.conseil.${onglet}`)}
      titre={t(TEXTE_SANS_RESULTAT[onglet], { query: terme })}
      type="vide"
    />
  );
}
