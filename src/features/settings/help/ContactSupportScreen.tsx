import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, MESURES_V2 } from '#/design/tokens/layout';
import { LIGNE_DE_VERSION } from '#/features/update/versionLine';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { ChampV2 } from '#/ui/controls/ChampV2';
import { usePageEnd } from '#/ui/pages/DetailPage';
import { EntetePageV2 } from '#/ui/settingsKit/EntetePageV2';
import { RangeeRadioV2 } from '#/ui/settingsKit/groupRows';
import { GroupeV2, NoteV2, TitreGroupeV2 } from '#/ui/settingsKit/groups';
import { SettingsPage, useGoBack } from '#/ui/settingsKit/pages';
import { TexteV2 } from '#/ui/text/TexteV2';
import { ContactDoors, openOtherApp } from './ContactDoors';
import { ADRESSE_SUPPORT, compteurMessage, LONGUEUR_MESSAGE_MAX, lienMailto, SUJETS_SUPPORT } from './supportContacts';
import {
  brouillonDeLaSession,
  cleDuManque,
  cleDuSujet,
  oublierBrouillonSupport,
  retenirBrouillon,
  type SupportRequest,
  type SupportTopic,
} from './supportRequest';

const FIELD_HEIGHT = 96;
/** The send button stays above the keyboard with the field. */
const BELOW_THE_CURSOR = FIELD_HEIGHT + HAUTEURS_V2.boutonFeuille + ESPACES_V2.l;

const capitalised = (text: string) => text.charAt(0).toLocaleUpperCase() + text.slice(1);

function useRequest() {
  const { t } = useTranslation();
  const [{ sujet, message }, setRequest] = useState<SupportRequest>(
    () => brouillonDeLaSession() ?? { sujet: null, message: '' },
  );
  const [wasTried, setTried] = useState(false);
  const missing = cleDuManque(sujet, message);

  const change = (topic: SupportTopic | null, text: string) => {
    setRequest({ sujet: topic, message: text });
    retenirBrouillon(topic, text);
  };
  const send = async () => {
    setTried(missing !== null);
    if (missing || !sujet) return;
    const subject = t('refonteV2.securiteAide.objetMail', { sujet: t(cleDuSujet(sujet)) });
    const body = `${message.trim()}\n\n${t('settings.version', { version: LIGNE_DE_VERSION })}`;
    // The page keeps the text: the member may come back without having sent it.
    if (await openOtherApp(lienMailto(subject, body), 'help.contact.noMailTitle')) oublierBrouillonSupport();
  };
  return { sujet, message, change, send, missing: wasTried && missing ? t(missing) : undefined };
}

export function ContactSupportScreen() {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  const back = useGoBack();
  const end = usePageEnd();
  const { sujet, message, change, send, missing } = useRequest();
  return (
    <SettingsPage testID="contact-screen">
      <EntetePageV2 onRetour={back} testIDRetour="contact-retour" titre={t('refonte.aide.nousEcrire')} />
      <KeyboardAwareScrollView
        bottomOffset={BELOW_THE_CURSOR}
        contentContainerStyle={end}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
      >
        <ContactDoors />
        <TitreGroupeV2 haut={MESURES_V2.sectionsDenses} titre={t('help.contact.topic')} />
        <GroupeV2 accessibilityLabel={t('help.contact.topic')} accessibilityRole="radiogroup">
          {SUJETS_SUPPORT.map((topic) => (
            <RangeeRadioV2
              choisie={topic === sujet}
              key={topic}
              libelle={capitalised(t(cleDuSujet(topic)))}
              onPress={() => change(topic, message)}
              testID={`contact-sujet-${topic}`}
            />
          ))}
        </GroupeV2>
        <View style={styles.heading}>
          <TexteV2 couleur={texteTertiaire} typo="libelle">
            {t('help.contact.message')}
          </TexteV2>
          <TexteV2 couleur={texteTertiaire} style={styles.counter} testID="contact-compteur" typo="meta">
            {t('help.contact.counter', compteurMessage(message.length))}
          </TexteV2>
        </View>
        <View style={styles.form}>
          <ChampV2
            accessibilityLabel={t('help.contact.message')}
            erreur={missing}
            hauteurMin={FIELD_HEIGHT}
            maxLength={LONGUEUR_MESSAGE_MAX}
            multiline
            onChangeText={(text) => change(sujet, text)}
            placeholder={t('help.contact.placeholder')}
            testID="contact-message"
            value={message}
          />
          <BoutonV2
            libelle={t('help.contact.send')}
            onPress={send}
            pleineLargeur
            taille="feuille"
            testID="contact-envoyer"
            variante="principal"
          />
        </View>
        <NoteV2>{t('help.contact.note', { email: ADRESSE_SUPPORT })}</NoteV2>
      </KeyboardAwareScrollView>
    </SettingsPage>
  );
}

const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    marginTop: MESURES_V2.sectionsDenses,
    marginBottom: ESPACES_V2.m,
    marginHorizontal: MESURES_V2.retraitTexte,
  },
  counter: { fontVariant: ['tabular-nums'] },
  form: { gap: ESPACES_V2.l, marginHorizontal: MESURES_V2.marge },
});
