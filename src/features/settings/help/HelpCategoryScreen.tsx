/*
 * Shows one help topic, chosen by the categoryId of the route. The topic is looked up in the
 * language of the help texts; when it is found, its description, its questions and a card leading
 * to ContactSupportScreen are drawn, and otherwise an empty state with a way back takes their
 * place.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useDoor } from '#/core/navigation/doors';
import type { Routes } from '#/core/navigation/navigationRef';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { EnTeteReglages } from '#/ui/settingsKit/EnTeteReglages';
import { SettingsPage, SettingsScroll, useGoBack } from '#/ui/settingsKit/pages';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { CarteNousEcrire } from './CarteNousEcrire';
import { categoriesDe, getFAQByCategory, langueFAQ } from './faq';
import { GroupeQuestionsV2 } from './GroupeQuestionsV2';

export function HelpCategoryScreen() {
  const { t, i18n } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  const { params } = useRoute<RouteProp<Pick<Routes, 'HelpCategoryScreen'>>>();
  const back = useGoBack();
  // Wrapped in an arrow function where the card gets it, so that it is called with no arguments,
  // whatever the card hands to its onPress.
  const write = useDoor('ContactSupportScreen');
  // The app's language is narrowed to one the help texts exist in: "en-GB" gives "en", and "de"
  // gives "fr". The same value must be used for the topic and for its questions, or a title in one
  // language would stand over answers in the other.
  const language = langueFAQ(i18n.language);
  // The id may be absent or match no topic, and find then gives undefined. The header falls back
  // on the general help title and the body on the empty state, so both places that read topic have
  // to allow for it. The empty state's button and the header's arrow share the same back function.
  const topic = categoriesDe(language).find(({ id }) => id === params?.categoryId);
  return (
    <SettingsPage testID="aide-categorie">
      <EnTeteReglages onRetour={back} testIDRetour="aide-categorie-retour" titre={topic?.title ?? t('help.title')} />
      {topic ? (
        <SettingsScroll>
          <TexteV2 couleur={texteSecondaire} style={styles.description}>
            {topic.description}
          </TexteV2>
          <GroupeQuestionsV2 questions={getFAQByCategory(topic.id, language)} />
          <CarteNousEcrire onPress={() => write()} />
        </SettingsScroll>
      ) : (
        <EtatV2
          action={{ libelle: t('common.back'), onPress: back }}
          titre={t('refonteV2.securiteAide.sujetIntrouvable')}
          type="vide"
        />
      )}
    </SettingsPage>
  );
}

const styles = StyleSheet.create({
  description: { marginHorizontal: MESURES_V2.retraitTexte, marginBottom: ESPACES_V2.lx },
});
