import type { ComponentType } from 'react';
import { useTranslation } from 'react-i18next';
import { estAdresseEmail } from '#/features/auth/fields/emailAddress';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { PagePleineV2 } from '#/ui/sheets/PagePleineV2';
import { EtapeCode, EtapeEmail, EtapeFinie, EtapeMotDePasse } from './EtapesOublie';
import { estCodeReinitialisation } from './resetCode';
import { type Reinitialisation, useReinitialisation } from './useReinitialisation';

interface MotDePasseOublieProps {
  visible: boolean;
  /** Fills the first step. */
  emailInitial: string;
  onClose: () => void;
  /** The password is changed: the address to sign in with. */
  onTermine: (email: string) => void;
}

const ETAPES: Record<Reinitialisation['etape'], ComponentType<Reinitialisation>> = {
  email: EtapeEmail,
  code: EtapeCode,
  motDePasse: EtapeMotDePasse,
  fini: EtapeFinie,
};

export function MotDePasseOublie({ visible, emailInitial, onClose, onTermine }: MotDePasseOublieProps) {
  const { t } = useTranslation();
  const route = useReinitialisation(visible, emailInitial);
  const Etape = ETAPES[route.etape];
  const actions = {
    email: {
      libelle: t('onboarding.emailSignupCta'),
      onPress: route.envoyerCode,
      desactive: !estAdresseEmail(route.email),
      testID: 'mdp-oublie-envoyer',
    },
    code: {
      libelle: t('common.continue'),
      onPress: route.continuer,
      desactive: !estCodeReinitialisation(route.code),
      testID: 'mdp-oublie-continuer',
    },
    motDePasse: {
      libelle: t('settings.passwordMenu.submit'),
      onPress: route.valider,
      testID: 'mdp-oublie-valider',
    },
    fini: {
      libelle: t('forgotPassword.returnToLogin'),
      onPress: () => onTermine(route.email),
      testID: 'mdp-oublie-retour',
    },
  };
  return (
    <PagePleineV2
      defilant
      libelleFermeture={t('common.close')}
      onClose={onClose}
      page={route.etape}
      pied={
        <BoutonV2
          {...actions[route.etape]}
          chargement={route.enCours && route.etape !== 'code'}
          part={1}
          taille="feuille"
          variante="principal"
        />
      }
      testID="mdp-oublie"
      titre={t('forgotPassword.title')}
      visible={visible}
    >
      <Etape {...route} />
    </PagePleineV2>
  );
}

export default MotDePasseOublie;
