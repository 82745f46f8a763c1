import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { contour } from '#/design/tokens/surfaceStyles';
import { links } from '#/platform/links';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { DialogueV2 } from '#/ui/dialogs/DialogueV2';
import { Icon } from '#/ui/icon/Icon';
import { EnTeteReglages } from '#/ui/settingsKit/EnTeteReglages';
import { RangeeInterrupteurV2 } from '#/ui/settingsKit/groupRows';
import { GroupeV2, NoteV2, TitreGroupeV2 } from '#/ui/settingsKit/groups';
import { SettingsPage, SettingsScroll, useGoBack } from '#/ui/settingsKit/pages';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';
import { TexteV2 } from '#/ui/text/TexteV2';
import { EchelleOrdinaire } from '#/ui/text/textScale';
import { Apercu } from './Apercu';
import { type SwitchField, useNotificationSwitches } from './useNotificationSwitches';

const NAMES = {
  pushEnabled: 'telephone',
  inAppEnabled: 'bandeau',
  notifEventEnabled: 'evenements',
  notifSocialEnabled: 'amis',
  notifProgressionEnabled: 'progression',
  notifConversionEnabled: 'suggestions',
  notifReengagementEnabled: 'rappels',
} as const;

function BlockedNotice({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  const set = useRefonteV2();
  return (
    <View style={[styles.note, styles.notice, contour(set.piste)]} testID="notif-coupees-android">
      <Icon color={set.texteSecondaire} name="notifications-outline" size={18} />
      <TexteV2 style={styles.noticeText} typo="corpsSerre">
        {t('notifPrefs.osBlockedBanner')}
      </TexteV2>
      <BoutonV2
        libelle={t('notifPrefs.osBlockedCta')}
        onPress={onPress}
        taille="petit"
        testID="notif-activer"
        variante="principal"
      />
    </View>
  );
}

function Switches({ isAllowed, isOn, isPhoneOn, setSwitch, setPhone }: ReturnType<typeof useNotificationSwitches>) {
  const { t } = useTranslation();
  const set = useRefonteV2();
  const isCut = isAllowed !== null && !isPhoneOn;
  const texts = (field: SwitchField) => ({
    libelle: t(`refonte.reglagesNotifications.${NAMES[field]}`),
    description: t(`refonte.reglagesNotifications.${NAMES[field]}Texte`),
  });
  const row = (field: SwitchField) => ({
    ...texts(field),
    actif: isOn(field),
    onChange: (value: boolean) => setSwitch(field, value),
  });
  return (
    <SettingsScroll>
      {isAllowed === false ? <BlockedNotice onPress={() => setPhone(true)} /> : null}
      <TitreGroupeV2 haut={ESPACES_V2.ml} titre={t('refonte.reglagesNotifications.general')} />
      <GroupeV2>
        <RangeeInterrupteurV2 {...texts('pushEnabled')} actif={isPhoneOn} onChange={setPhone} />
        <RangeeInterrupteurV2 {...row('inAppEnabled')} desactive={isCut} />
      </GroupeV2>
      <Apercu alertesActives={isPhoneOn} etatConnu={isAllowed !== null} />
      <View style={[styles.note, styles.always, contour(set.piste)]} testID="notif-toujours">
        <TexteV2 couleur={set.texteSecondaire} typo="corpsSerre">
          {t('refonte.reglagesNotifications.toujours')}
        </TexteV2>
      </View>
      <TitreGroupeV2 haut={MESURES_V2.sectionsDenses} titre={t('refonte.reglagesNotifications.surTelephone')} />
      <GroupeV2>
        <RangeeInterrupteurV2 {...row('notifEventEnabled')} desactive={isCut} />
        <RangeeInterrupteurV2 {...row('notifSocialEnabled')} desactive={isCut} />
        <RangeeInterrupteurV2 {...row('notifProgressionEnabled')} desactive={isCut} />
      </GroupeV2>
      <NoteV2>{t('refonte.reglagesNotifications.surTelephoneTexte')}</NoteV2>
      <TitreGroupeV2 haut={MESURES_V2.sectionsDenses} titre={t('refonte.reglagesNotifications.relances')} />
      <GroupeV2>
        <RangeeInterrupteurV2 {...row('notifConversionEnabled')} />
        <RangeeInterrupteurV2 {...row('notifReengagementEnabled')} />
      </GroupeV2>
      <NoteV2>{t('refonte.reglagesNotifications.relancesTexte')}</NoteV2>
    </SettingsScroll>
  );
}

const Waiting = () => (
  <EnChargement style={styles.waiting}>
    {[1, 2, 3, 4, 5, 6].map((place) => (
      <SqueletteV2 hauteur={HAUTEURS_V2.rangee} key={place} />
    ))}
  </EnChargement>
);

export function NotificationPreferencesScreen() {
  const { t } = useTranslation();
  const back = useGoBack();
  const [isBlocked, setBlocked] = useState(false);
  const switches = useNotificationSwitches(() => setBlocked(true));
  const { data, isLoading, refetch } = switches.query;
  const failure = (
    <View testID="notif-panne">
      <EtatV2
        action={{ libelle: t('common.retry'), onPress: () => refetch() }}
        phrase={t('errors.network')}
        titre={t('settings.privacyScreen.unavailable')}
        type="horsLigne"
      />
    </View>
  );
  const unloaded = isLoading ? <Waiting /> : failure;
  return (
    <SettingsPage testID="reglages-notifications">
      <EchelleOrdinaire>
        <EnTeteReglages
          onRetour={back}
          testIDRetour="reglages-notifications-retour"
          titre={t('refonte.reglagesNotifications.titre')}
        />
      </EchelleOrdinaire>
      {data ? <Switches {...switches} /> : unloaded}
      <DialogueV2
        annuler={t('common.cancel')}
        confirmer={t('notifPrefs.openSettings')}
        onAnnuler={() => setBlocked(false)}
        onConfirmer={() => {
          setBlocked(false);
          links.openSettings().catch(() => {});
        }}
        phrase={t('notifPrefs.blockedBody')}
        titre={t('notifPrefs.blockedTitle')}
        visible={isBlocked}
      />
    </SettingsPage>
  );
}

const styles = StyleSheet.create({
  note: {
    marginHorizontal: MESURES_V2.marge,
    padding: ESPACES_V2.l,
    borderRadius: RAYONS_V2.groupe,
    borderCurve: 'continuous',
  },
  notice: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: ESPACES_V2.ml,
    marginBottom: ESPACES_V2.l,
  },
  noticeText: { flexGrow: 1, flexShrink: 1, flexBasis: 170 },
  always: { marginTop: ESPACES_V2.l },
  waiting: { gap: ESPACES_V2.m, padding: MESURES_V2.marge },
});
