import { useTranslation } from 'react-i18next';
import { enablePushNotifications } from '#/core/notifications/pushRegistration';
import { useSingleFlight } from '#/core/useSingleFlight';
import { links } from '#/platform/links';
import { showAlert } from '#/ui/dialogs/showAlert';
import { demanderPermissionAlertes } from './demanderPermissionAlertes';
import { useFinDeParcours } from './useFinDeParcours';

const ignorer = () => {};

/** The two ways out of the last step. Whatever the phone answers, the member goes on. */
export function useActivation() {
  const { t } = useTranslation();
  const finir = useFinDeParcours();
  const { isRunning: enCours, run: lancer } = useSingleFlight();

  const proposerLesReglages = () => {
    const ouvrir = () => {
      links.openSettings().catch(ignorer);
      finir();
    };
    const boutons = [
      { text: t('onboarding.notifLater'), style: 'cancel', onPress: finir },
      { text: t('onboarding.notifOpenSettings'), onPress: ouvrir },
    ] as const;
    showAlert(t('onboarding.notifBlockedTitle'), t('onboarding.notifBlockedBody'), boutons, { cancelable: false });
  };

  const demander = async () => {
    const permission = await demanderPermissionAlertes();
    if (permission === 'bloquee') return proposerLesReglages();
    if (permission === 'accordee') enablePushNotifications().catch(ignorer);
    finir();
  };

  const remettre = () => {
    if (!enCours) finir();
  };
  return { enCours, activer: () => lancer(demander), remettre };
}
