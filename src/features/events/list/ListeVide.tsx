import { useTranslation } from 'react-i18next';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import type { ParametresDeListe } from './eventsListQuery';
import type { Evenements } from './useEvenements';

interface ListeVideProps {
  params: ParametresDeListe;
  evenements: Evenements;
  onTout: () => void;
}

/** Why there is nothing, and the way on. */
export function ListeVide({ params, evenements, onTout }: ListeVideProps) {
  const { t } = useTranslation();
  const { encoreDesPages, totalToutes } = evenements;
  const voirTout = { libelle: t('eventList.seeAll'), onPress: onTout };
  if (encoreDesPages) {
    return (
      <EtatV2
        action={{ libelle: t('eventList.seeMore'), onPress: evenements.pageSuivante }}
        compact
        icone="time-outline"
        phrase={t('eventList.onlyClosedText')}
        titre={t('eventList.onlyClosed')}
        type="vide"
      />
    );
  }
  const filtree = params.categorie !== 'tout';
  if (params.recherche) {
    return (
      <EtatV2
        action={filtree ? voirTout : undefined}
        compact
        phrase={t(filtree ? 'eventList.notFoundHere' : 'eventList.notFound')}
        titre={t('refonte.evenements.rechercheVideTitre', { recherche: params.recherche })}
        type="vide"
      />
    );
  }
  if (filtree) {
    return (
      <EtatV2
        action={totalToutes === 0 ? undefined : voirTout}
        compact
        icone="calendar-outline"
        phrase={totalToutes ? t('eventList.allOpen', { count: totalToutes }) : t('eventList.emptyText')}
        titre={t('eventList.emptyCategory')}
        type="vide"
      />
    );
  }
  return (
    <EtatV2
      compact
      icone="calendar-outline"
      phrase={t('eventList.emptyText')}
      titre={t('eventList.empty')}
      type="vide"
    />
  );
}
