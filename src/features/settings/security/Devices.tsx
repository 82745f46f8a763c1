import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useIsOnline } from '#/core/network/useIsOnline';
import { useMaintenantMinute } from '#/core/useMaintenantMinute';
import { ESPACES_V2, HAUTEURS_V2, MESURES_V2 } from '#/design/tokens/layout';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { DialogueV2 } from '#/ui/dialogs/DialogueV2';
import { GroupeV2, NoteV2 } from '#/ui/settingsKit/groups';
import { PanneEnLigne } from '#/ui/settingsKit/rows/PanneEnLigne';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';
import { DeviceRow, deviceTitle } from './DeviceRow';
import { type Revoked, useRevoke, useSessions } from './sessions';

/** Where the account is open, and how to close it there. */
export function Devices() {
  const { t } = useTranslation();
  const isOnline = useIsOnline();
  const { data: sessions, isLoading, refetch } = useSessions();
  const { mutate: revoke, isPending, variables } = useRevoke();
  const [asked, setAsked] = useState<Revoked | null>(null);
  const now = useMaintenantMinute(useIsFocused());

  if (isLoading) {
    return (
      <EnChargement style={styles.inset}>
        <SqueletteV2 hauteur={2 * HAUTEURS_V2.rangee} />
      </EnChargement>
    );
  }
  if (!sessions) {
    const text = t('settings.securityScreen.devicesError');
    return <PanneEnLigne horsLigne={!isOnline} onReessayer={refetch} testID="securite-panne" texte={text} />;
  }
  const device = asked === 'others' ? null : asked;
  return (
    <>
      <GroupeV2 testID="securite-appareils">
        {sessions.map((session) => (
          <DeviceRow isBusy={isPending} key={session.familyId} now={now} onRevoke={setAsked} session={session} />
        ))}
      </GroupeV2>
      {sessions.some(({ isCurrent }) => !isCurrent) ? (
        <View style={[styles.inset, styles.others]}>
          <BoutonV2
            chargement={isPending && variables === 'others'}
            desactive={isPending && variables !== 'others'}
            libelle={t('settings.securityScreen.revokeOthers')}
            onPress={() => setAsked('others')}
            pleineLargeur
            taille="grand"
            testID="securite-deconnecter-autres"
          />
        </View>
      ) : null}
      <NoteV2>{t('settings.securityScreen.devicesNote')}</NoteV2>
      <DialogueV2
        annuler={t('common.cancel')}
        confirmer={t('settings.securityScreen.revokeCta')}
        onAnnuler={() => setAsked(null)}
        onConfirmer={() => {
          setAsked(null);
          if (asked) revoke(asked);
        }}
        phrase={t('settings.securityScreen.revokeBody')}
        titre={
          device
            ? t('settings.securityScreen.revokeTitle', { appareil: deviceTitle(device, t) })
            : t('settings.securityScreen.revokeOthersTitle')
        }
        visible={asked !== null}
      />
    </>
  );
}

const styles = StyleSheet.create({
  inset: { marginHorizontal: MESURES_V2.marge },
  others: { marginTop: ESPACES_V2.ml },
});
