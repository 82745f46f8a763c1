import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useDoor } from '#/core/navigation/doors';
import { MenuMotDePasse } from '#/features/auth/password/MenuMotDePasse';
import type { AuthUser } from '#/features/auth/session';
import { etatDeuxFacteurs, useTwoFactorStatus } from '#/features/auth/twoFactorSetup/useTwoFactorStatus';
import { GroupeRangees } from '#/ui/controls/GroupeRangees';
import { Rangee } from '#/ui/controls/Rangee';
import { TitreDeBloc } from './TitreDeBloc';

const VALEURS = { active: 'profile.twoFactorOn', inactive: 'profile.twoFactorOff', inconnu: null } as const;

/** What protects the account. */
export function Securite({ membre }: { membre: AuthUser }) {
  const { t } = useTranslation();
  const gerer = useDoor('TwoFactorManage');
  const activer = useDoor('TwoFactorSetup');
  const [motDePasseOuvert, setMotDePasseOuvert] = useState(false);
  const deuxFacteurs = etatDeuxFacteurs(useTwoFactorStatus());
  const valeur = VALEURS[deuxFacteurs];
  const fermer = () => setMotDePasseOuvert(false);
  return (
    <View>
      <TitreDeBloc titre={t('profile.security')} />
      <GroupeRangees>
        <Rangee
          icone="lock-closed-outline"
          libelle={t('settings.passwordMenu.title')}
          onPress={() => setMotDePasseOuvert(true)}
          testID="profile-mot-de-passe"
        />
        <Rangee
          icone="shield-checkmark-outline"
          libelle={t('twoFactor.title')}
          onPress={() => (deuxFacteurs === 'active' ? gerer : activer)?.()}
          sousTexte={valeur ? t(valeur) : undefined}
          testID="profile-deux-facteurs"
        />
      </GroupeRangees>
      <MenuMotDePasse
        aUnMotDePasse={membre.hasPassword}
        onChange={fermer}
        onClose={fermer}
        visible={motDePasseOuvert}
      />
    </View>
  );
}
