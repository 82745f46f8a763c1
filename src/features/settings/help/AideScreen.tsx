import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDoor } from '#/core/navigation/doors';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { ChampRechercheV2 } from '#/ui/controls/ChampRechercheV2';
import { Rangee } from '#/ui/controls/Rangee';
import { Icon } from '#/ui/icon/Icon';
import { EntetePageV2 } from '#/ui/settingsKit/EntetePageV2';
import { GroupeV2, TitreGroupeV2 } from '#/ui/settingsKit/groups';
import { SettingsPage, SettingsScroll, useGoBack } from '#/ui/settingsKit/pages';
import { TexteV2 } from '#/ui/text/TexteV2';
import { CarteNousEcrire } from './CarteNousEcrire';
import { faqDe, langueFAQ, questionsFrequentes, SHORTEST_QUERY, searchFAQ, sujets } from './faq';
import { GroupeQuestionsV2 } from './GroupeQuestionsV2';
import { ICONES_SUJET } from './topics';

type RangeeSujetProps = ReturnType<typeof sujets>[number] & { premiere?: boolean; onPress: () => void };

function RangeeSujet({ id, titre, nombre, ...row }: RangeeSujetProps) {
  const { t } = useTranslation();
  const { texteSecondaire, texteTertiaire } = useRefonteV2();
  return (
    <Rangee
      {...row}
      accessibilityLabel={t('refonte.aide.sujetA11y', { titre, count: nombre })}
      droite={
        <>
          <TexteV2 couleur={texteSecondaire} typo="corpsSerre">
            {nombre}
          </TexteV2>
          <Icon color={texteTertiaire} name="chevron-forward" size={16} />
        </>
      }
      icone={ICONES_SUJET[id]}
      libelle={titre}
      testID={`aide-sujet-${id}`}
    />
  );
}

function Topics() {
  const { t, i18n } = useTranslation();
  const open = useDoor('HelpCategoryScreen');
  const language = langueFAQ(i18n.language);
  return (
    <>
      <TitreGroupeV2 haut={ESPACES_V2.lx} titre={t('refonte.aide.frequentes')} />
      <GroupeQuestionsV2 questions={questionsFrequentes(faqDe(language))} />
      <TitreGroupeV2 haut={MESURES_V2.sectionsDenses} titre={t('help.categories')} />
      <GroupeV2 testID="aide-sujets">
        {sujets(language).map((topic) => (
          <RangeeSujet {...topic} key={topic.id} onPress={() => open({ categoryId: topic.id })} />
        ))}
      </GroupeV2>
    </>
  );
}

function Results({ query }: { query: string }) {
  const { t, i18n } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  const found = searchFAQ(query, langueFAQ(i18n.language));
  return (
    <View testID="aide-resultats">
      <View accessibilityLiveRegion="polite">
        <TitreGroupeV2 haut={ESPACES_V2.lx} titre={t('refonte.aide.resultats', { count: found.length })} />
      </View>
      {found.length > 0 ? (
        <GroupeQuestionsV2 questions={found} />
      ) : (
        <TexteV2 couleur={texteSecondaire} style={styles.none} testID="aide-aucun-resultat">
          {t('refonte.aide.aucunResultat')}
        </TexteV2>
      )}
    </View>
  );
}

export function AideScreen() {
  const { t } = useTranslation();
  const back = useGoBack();
  const write = useDoor('ContactSupportScreen');
  const [query, setQuery] = useState('');
  return (
    <SettingsPage testID="aide-screen">
      <EntetePageV2 onRetour={back} testIDRetour="aide-retour" titre={t('help.title')} />
      <SettingsScroll>
        <View style={styles.search}>
          <ChampRechercheV2
            indice={t('help.searchPlaceholder')}
            libelle={t('help.searchQuestionLabel')}
            libelleEffacer={t('refonte.aide.effacer')}
            onTexte={setQuery}
            testID="aide-recherche"
            testIDEffacer="aide-effacer"
            valeur={query}
          />
        </View>
        {query.trim().length >= SHORTEST_QUERY ? <Results query={query} /> : <Topics />}
        <CarteNousEcrire onPress={() => write()} />
      </SettingsScroll>
    </SettingsPage>
  );
}

const styles = StyleSheet.create({
  search: { flexDirection: 'row', marginTop: ESPACES_V2.xs, marginHorizontal: MESURES_V2.marge },
  none: { marginHorizontal: MESURES_V2.retraitTexte },
});
