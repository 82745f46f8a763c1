import type { TFunction } from 'i18next';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { tableau } from '#/features/deletion/deletionRules';
import { masquerEmail } from '#/features/deletion/deletionTexts';
import type { AccountDeletion } from '#/features/deletion/useAccountDeletion';
import type { DeletionEligibility } from '#/features/members/accountRecords';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { ChampV2 } from '#/ui/controls/ChampV2';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { CodeEntry } from './CodeEntry';
import { Actions, Box, coins, ViewFrame } from './viewParts';

const TEXTS = {
  code: { title: 'settings.delete.codeTitle', switchTo: 'settings.delete.useCodeInstead' },
  password: { title: 'settings.delete.passwordTitle', switchTo: 'settings.delete.usePasswordInstead' },
  idToken: { title: 'settings.delete.googleTitle', switchTo: 'settings.delete.useGoogleInstead' },
} as const;

function introOf(t: TFunction, { proof, mail, email }: AccountDeletion) {
  if (proof === 'idToken') return t('settings.delete.googleIntro');
  if (proof === 'password') return t('settings.delete.passwordIntro');
  return mail.isSent ? t('settings.delete.codeSentTo', { email: masquerEmail(email) }) : undefined;
}

function moneyLine(t: TFunction, eligibility: DeletionEligibility | undefined) {
  const lost = eligibility?.balanceForfeited;
  const balance =
    typeof lost === 'number'
      ? t('settings.delete.consequenceForfeit', { montant: coins(lost) })
      : t('settings.delete.consequenceBalance');
  const { bets, klashs } = eligibility?.willBeRefunded ?? {};
  const count = tableau(bets).length + tableau(klashs).length;
  return count > 0 ? `${balance} ${t('settings.delete.consequenceRefunds', { count })}` : balance;
}

function IconLine({ icon, color, children }: { icon: string; color: string; children: string }) {
  return (
    <View style={styles.line}>
      <View style={styles.icon}>
        <Icon color={color} name={icon} size={14} />
      </View>
      <TexteV2 couleur={color} style={styles.text} typo="corpsSerre">
        {children}
      </TexteV2>
    </View>
  );
}

export function ProofView({ deletion }: { deletion: AccountDeletion }) {
  const { t } = useTranslation();
  const { texteSecondaire, erreur } = useRefonteV2();
  const { proof, message } = deletion;
  const consequences = [
    t('settings.delete.consequenceProfile'),
    t('settings.delete.consequencePastBets'),
    moneyLine(t, deletion.eligibility.data),
  ];
  return (
    <ViewFrame intro={introOf(t, deletion)} step={2} testID="suppression-preuve" title={t(TEXTS[proof].title)}>
      <View style={styles.proof}>
        {proof === 'code' ? <CodeEntry deletion={deletion} /> : null}
        {proof === 'password' ? (
          <ChampV2
            accessibilityLabel={t('settings.delete.passwordPlaceholder')}
            autoCapitalize="none"
            autoComplete="current-password"
            autoFocus
            dansFeuille
            onChangeText={deletion.typePassword}
            placeholder={t('settings.delete.passwordPlaceholder')}
            secureTextEntry
            testID="suppression-mot-de-passe"
            value={deletion.password}
          />
        ) : null}
        {deletion.otherProofs.map((other) => (
          <BoutonV2
            key={other}
            libelle={t(TEXTS[other].switchTo)}
            onPress={() => deletion.chooseProof(other)}
            pleineLargeur
            testID={`suppression-preuve-${other}`}
            variante="texte"
          />
        ))}
      </View>
      <Box>
        {consequences.map((line) => (
          <IconLine color={texteSecondaire} icon="close" key={line}>
            {line}
          </IconLine>
        ))}
      </Box>
      {message ? (
        <View accessibilityLiveRegion="polite" style={styles.message} testID="suppression-message">
          <IconLine color={erreur} icon="alert-circle-outline">
            {message}
          </IconLine>
        </View>
      ) : null}
      <Actions
        on={{
          libelle: t(proof === 'idToken' ? 'settings.delete.confirmWithGoogle' : 'settings.delete.confirmDelete'),
          desactive: !deletion.isReady,
          chargement: deletion.isDeleting,
          onPress: deletion.confirm,
          testID: 'suppression-confirmer',
        }}
        out={{ libelle: t('settings.delete.goBack'), onPress: deletion.goBack }}
      />
    </ViewFrame>
  );
}

const styles = StyleSheet.create({
  proof: { gap: ESPACES_V2.xs },
  line: { flexDirection: 'row', gap: ESPACES_V2.m },
  icon: { paddingTop: ESPACES_V2.xs },
  text: { flex: 1 },
  message: { paddingHorizontal: ESPACES_V2.xs },
});
