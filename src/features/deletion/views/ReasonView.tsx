import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { PAGE_SUPPRESSION_PUBLIEE, URL_SUPPRESSION_COMPTE } from '#/features/auth/legalVersions';
import type { AccountDeletion } from '#/features/deletion/useAccountDeletion';
import { LienV2 } from '#/ui/controls/LienV2';
import { useOuvrirLien } from '#/ui/links/useOuvrirLien';
import { RangeeRadioV2 } from '#/ui/settingsKit/groupRows';
import { GroupeV2 } from '#/ui/settingsKit/groups';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Actions, ViewFrame } from './viewParts';

const REASONS = [
  ['not_using', 'settings.delete.reasonNotUsing'],
  ['notifications', 'settings.delete.reasonNotifications'],
  ['gambling', 'settings.delete.reasonGambling'],
  ['bet_issue', 'settings.delete.reasonBetIssue'],
  ['other', 'settings.delete.reasonOther'],
] as const;

export function ReasonView({ deletion }: { deletion: AccountDeletion }) {
  const { t } = useTranslation();
  const { texteSecondaire, texteTertiaire } = useRefonteV2();
  const { ouvrirDansLeNavigateur } = useOuvrirLien();
  const { isLoading, isError } = deletion.eligibility;
  return (
    <ViewFrame
      intro={`${t('settings.deleteReasonTitle')} ${t('settings.deleteReasonBody')}`}
      step={1}
      testID="suppression-motifs"
      title={t('settings.delete.title')}
    >
      <GroupeV2 accessibilityRole="radiogroup" dansFeuille style={styles.group}>
        {REASONS.map(([id, key]) => (
          <RangeeRadioV2
            choisie={id === deletion.reason}
            key={id}
            libelle={t(key)}
            onPress={() => deletion.chooseReason(id)}
            testID={`suppression-motif-${id}`}
          />
        ))}
      </GroupeV2>
      {isError ? (
        <TexteV2 couleur={texteTertiaire} style={styles.note} typo="meta">
          {t('settings.delete.eligibilityUnavailable')}
        </TexteV2>
      ) : null}
      <Actions
        on={{
          libelle: t('common.continue'),
          accessibilityLabel: isLoading ? t('settings.delete.checking') : undefined,
          desactive: !deletion.reason,
          chargement: isLoading,
          onPress: deletion.goOn,
          testID: 'suppression-continuer',
        }}
        out={{ libelle: t('common.cancel'), onPress: deletion.close }}
      />
      {PAGE_SUPPRESSION_PUBLIEE ? (
        <LienV2
          accessibilityRole="link"
          containerStyle={styles.link}
          couleur={texteSecondaire}
          icone="arrow-up-right"
          libelle={t('settings.delete.webPage')}
          onPress={() => void ouvrirDansLeNavigateur(URL_SUPPRESSION_COMPTE).catch(() => {})}
          typo="meta"
        />
      ) : null}
    </ViewFrame>
  );
}

const styles = StyleSheet.create({
  group: { marginHorizontal: 0 },
  note: { paddingHorizontal: ESPACES_V2.xs },
  link: { alignSelf: 'center' },
});
