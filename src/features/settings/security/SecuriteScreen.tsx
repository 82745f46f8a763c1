import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { invalidate } from '#/core/cache/invalidate';
import { queryKeys } from '#/core/cache/queryKeys';
import { useDoor } from '#/core/navigation/doors';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { MenuMotDePasse } from '#/features/auth/password/MenuMotDePasse';
import { etatDeuxFacteurs, useTwoFactorStatus } from '#/features/auth/twoFactorSetup/useTwoFactorStatus';
import { useAuth } from '#/features/auth/useAuth';
import { LockSetting } from '#/features/lock/LockSetting';
import { getFAQByCategory, langueFAQ } from '#/features/settings/help/faq';
import { GroupeQuestionsV2 } from '#/features/settings/help/GroupeQuestionsV2';
import { Rangee } from '#/ui/controls/Rangee';
import { EnTeteReglages } from '#/ui/settingsKit/EnTeteReglages';
import { GroupeV2, NoteV2, TitreGroupeV2 } from '#/ui/settingsKit/groups';
import { SettingsPage, SettingsScroll, useGoBack } from '#/ui/settingsKit/pages';
import { Devices } from './Devices';
import { masquerEmail } from './masquerEmail';

const TWO_FACTOR_STATES = {
  active: 'settings.securityScreen.twoFactorOn',
  inactive: 'settings.securityScreen.twoFactorOff',
  inconnu: null,
} as const;

function SignInProofs({ hasPassword }: { hasPassword: boolean | undefined }) {
  const { t } = useTranslation();
  const client = useQueryClient();
  const manage = useDoor('TwoFactorManage');
  const setUp = useDoor('TwoFactorSetup');
  const twoFactor = etatDeuxFacteurs(useTwoFactorStatus());
  const state = TWO_FACTOR_STATES[twoFactor];
  const [isChanging, setChanging] = useState(false);
  // A new password signs the other devices out.
  const close = () => {
    setChanging(false);
    invalidate(client, queryKeys.settings.sessions);
  };
  return (
    <>
      <GroupeV2>
        <Rangee
          icone="lock-closed-outline"
          libelle={t('settings.passwordMenu.title')}
          onPress={() => setChanging(true)}
          testID="securite-mot-de-passe"
        />
        <Rangee
          icone="shield-checkmark-outline"
          libelle={t('twoFactor.title')}
          onPress={twoFactor === 'active' ? manage : setUp}
          testID="securite-deux-facteurs"
          valeur={state ? t(state) : undefined}
        />
      </GroupeV2>
      <MenuMotDePasse aUnMotDePasse={hasPassword} onChange={close} onClose={close} visible={isChanging} />
    </>
  );
}

export function SecuriteScreen() {
  const { t, i18n } = useTranslation();
  const back = useGoBack();
  const { user } = useAuth();
  const gap = MESURES_V2.sectionsDenses;
  if (!user) return null;
  return (
    <SettingsPage testID="securite-screen">
      <EnTeteReglages onRetour={back} testIDRetour="securite-retour" titre={t('settings.security')} />
      <SettingsScroll>
        <TitreGroupeV2 haut={ESPACES_V2.ml} titre={t('settings.securityScreen.signIn')} />
        <SignInProofs hasPassword={user.hasPassword} />
        {user.email ? (
          <NoteV2>{t('settings.securityScreen.signInNote', { email: masquerEmail(user.email) })}</NoteV2>
        ) : null}
        <TitreGroupeV2 haut={gap} titre={t('settings.securityScreen.onThisPhone')} />
        <LockSetting key={user.id} userId={user.id} />
        <TitreGroupeV2 haut={gap} titre={t('settings.securityScreen.devices')} />
        <Devices />
        <TitreGroupeV2 haut={gap} titre={t('refonte.aide.frequentes')} />
        <GroupeQuestionsV2 questions={getFAQByCategory('security', langueFAQ(i18n.language))} />
      </SettingsScroll>
    </SettingsPage>
  );
}
