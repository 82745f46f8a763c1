import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { MESURES_V2 } from '#/design/tokens/layout';
import type { Event } from '#/features/events/event';
import { FILTRES_RECHERCHE_REPOS, useInfiniteEvents } from '#/features/events/queries/useInfiniteEvents';
import type { EventThematic } from '#/features/events/thematics';
import { DISMISS_ON_DRAG } from '#/ui/lists/dismissOnDrag';
import { RecentSearchRow } from '#/ui/lists/RecentSearchRow';
import { EnTeteSectionV2 } from '#/ui/text/EnTeteSectionV2';
import { HashtagsTendance } from './HashtagsTendance';
import { RangeePopulaire } from './RangeePopulaire';
import { RechercheIndisponible } from './RechercheIndisponible';
import { chargerRecherches, retirerRecherche, useRecherchesRecentes } from './recentSearches';
import { SqueletteRangees } from './SqueletteRangees';
import { TuilesDeCategories } from './TuilesDeCategories';

interface AuReposProps {
  maintenant: number;
  actif: boolean;
  enBas: number;
  onRechercher: (texte: string) => void;
  onCategorie: (thematique: EventThematic) => void;
  onOuvrir: (event: Event) => void;
}

/** What the search offers before anything is typed. */
export function AuRepos({ maintenant, actif, enBas, onRechercher, onCategorie, onOuvrir }: AuReposProps) {
  const { t } = useTranslation();
  const recentes = useRecherchesRecentes();
  useEffect(() => void chargerRecherches(), []);
  return (
    <ScrollView
      contentContainerStyle={[styles.contenu, { paddingBottom: enBas }]}
      keyboardDismissMode={DISMISS_ON_DRAG}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      testID="search-rest"
    >
      {recentes.length > 0 ? (
        <>
          <EnTeteSectionV2 haut={SECTION} titre={t('eventSearch.recent')} />
          {recentes.map((texte) => (
            <RecentSearchRow
              key={texte}
              label={texte}
              onChoose={onRechercher}
              onRemove={retirerRecherche}
              removeLabel={t('eventSearch.forget', { recherche: texte })}
              term={texte}
            />
          ))}
        </>
      ) : null}
      <HashtagsTendance haut={SECTION} />
      <TuilesDeCategories actif={actif} haut={SECTION} onOuvrir={onCategorie} />
      <EnTeteSectionV2 haut={SECTION} titre={t('eventSearch.popular')} />
      <Populaires actif={actif} maintenant={maintenant} onOuvrir={onOuvrir} />
    </ScrollView>
  );
}

function Populaires({ actif, maintenant, onOuvrir }: Pick<AuReposProps, 'actif' | 'maintenant' | 'onOuvrir'>) {
  const { filet } = useRefonteV2();
  const { data, isError, isPaused, refetch } = useInfiniteEvents(FILTRES_RECHERCHE_REPOS, { enabled: actif });
  const events = data?.pages[0]?.data;
  if (!events && (isError || isPaused)) {
    return <RechercheIndisponible enAttente={isPaused} onReessayer={() => void refetch()} />;
  }
  if (!events) return <SqueletteRangees />;
  return events.map((event, place) => (
    <View key={event.id} style={place > 0 && { borderTopWidth: 1, borderTopColor: filet }}>
      <RangeePopulaire event={event} maintenant={maintenant} onPress={onOuvrir} />
    </View>
  ));
}

const SECTION = MESURES_V2.sectionsDenses;

const styles = StyleSheet.create({ contenu: { paddingHorizontal: MESURES_V2.marge } });
