import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDoor } from '#/core/navigation/doors';
import { useSingleFlight } from '#/core/useSingleFlight';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { useAuth } from '#/features/auth/useAuth';
import DeleteAccountModal from '#/features/deletion/DeleteAccountModal';
import { useFullProfile } from '#/features/members/ownProfile';
import { delaiPseudo, masquerEmail } from '#/features/settings/summaries';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { EnTeteReglages } from '#/ui/settingsKit/EnTeteReglages';
import { RangeeReglageV2 } from '#/ui/settingsKit/groupRows';
import { GroupeV2, TitreGroupeV2 } from '#/ui/settingsKit/groups';
import { SettingsPage, SettingsScroll, useGoBack } from '#/ui/settingsKit/pages';
import { shareMyData } from './dataExport';

export function CompteScreen() {
  const { t } = useTranslation();
  const back = useGoBack();
  const edit = useDoor('EditProfileScreen');
  const { user } = useAuth();
  const profile = useFullProfile().data;
  const { isRunning: isExporting, run: lancer } = useSingleFlight();
  const [isDeleting, setDeleting] = useState(false);
  const username = profile?.username ?? user?.username;
  const wait = delaiPseudo(profile);
  return (
    <SettingsPage testID="compte-screen">
      <EnTeteReglages onRetour={back} testIDRetour="compte-retour" titre={t('refonte.compte.titre')} />
      <SettingsScroll>
        <GroupeV2 style={styles.first}>
          <RangeeReglageV2
            icone="person-outline"
            libelle={t('refonte.compte.pseudo')}
            onPress={edit}
            sousTexte={wait ? t(wait.cle, { count: wait.count ?? 0 }) : undefined}
            testID="compte-pseudo"
            valeur={username && `@${username}`}
          />
          <RangeeReglageV2
            icone="mail-outline"
            libelle={t('refonte.compte.email')}
            onPress={() => edit({ ouvrir: 'email' })}
            testID="compte-email"
            valeur={masquerEmail(profile?.email ?? user?.email) ?? undefined}
          />
        </GroupeV2>
        <TitreGroupeV2 haut={MESURES_V2.sectionsDenses} titre={t('refonte.compte.donnees')} />
        <GroupeV2>
          <RangeeReglageV2
            desactive={isExporting}
            icone="arrow-down-circle-outline"
            libelle={t('settings.exportData')}
            onPress={() => lancer(shareMyData)}
            sousTexte={t(isExporting ? 'settings.exportPreparing' : 'settings.exportDataSubtitle')}
            testID="settings-export-row"
          />
        </GroupeV2>
        <View style={styles.deletion}>
          <BoutonV2
            libelle={t('refonte.compte.supprimer')}
            onPress={() => setDeleting(true)}
            pleineLargeur
            testID="settings-item-delete-account"
            variante="texte"
          />
        </View>
      </SettingsScroll>
      <DeleteAccountModal onClose={() => setDeleting(false)} visible={isDeleting} />
    </SettingsPage>
  );
}

const styles = StyleSheet.create({
  first: { marginTop: ESPACES_V2.xs },
  deletion: { marginTop: 24, marginHorizontal: MESURES_V2.marge },
});
