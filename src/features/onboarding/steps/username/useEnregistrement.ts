import { useQueryClient } from '@tanstack/react-query';
import { useTranslation } from 'react-i18next';
import { getErrorMessage, getErrorStatus } from '#/core/api/apiErrors';
import { invalidate } from '#/core/cache/invalidate';
import { queryKeys } from '#/core/cache/queryKeys';
import { isRefusal } from '#/core/money/outcome';
import { useAppNavigation } from '#/core/navigation/navigationRef';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { useSingleFlight } from '#/core/useSingleFlight';
import { useWrite } from '#/core/write/useWrite';
import { getMe } from '#/features/auth/authApi';
import type { AuthUser } from '#/features/auth/session';
import { useAuth } from '#/features/auth/useAuth';
import { updateFullProfile } from '#/features/members/accountApi';
import type { ProfileChange } from '#/features/members/accountRecords';
import { i18n } from '#/i18n/i18n';
import { showAlert } from '#/ui/dialogs/showAlert';

interface Choix {
  pseudo: string;
  bio: string;
  /** Fails when the photo can't be sent. */
  adresseDeLaPhoto: () => Promise<string | undefined>;
  noterPris: () => void;
}

function changements(user: AuthUser, pseudo: string, bio: string, avatarUrl?: string): ProfileChange {
  return {
    ...(pseudo !== user.username && { username: pseudo }),
    ...(bio !== (user.bio ?? '') && { bio }),
    ...(avatarUrl && { avatarUrl }),
  };
}

const PRIS = 409;

const direLEchec = (failure: unknown) =>
  showAlert(
    i18n.t('onboarding.usernameSaveErrorTitle'),
    isRefusal(failure) ? getErrorMessage(failure) : i18n.t('onboarding.usernameSaveErrorBody'),
  );

/** The page tells a failure itself. */
const useEnvoi = () =>
  useWrite({
    mutationFn: (change: ProfileChange) => updateFullProfile(change),
    lookUp: async (change) => {
      const moi: Partial<Record<string, unknown>> = { ...(await getMe()) };
      return Object.entries(change).every(([champ, valeur]) => moi[champ] === valeur) ? { answer: null } : null;
    },
    refusal: null,
  });

/** Saves what the newcomer chose and goes on to the next step. */
export function useEnregistrement({ pseudo, bio, adresseDeLaPhoto, noterPris }: Choix) {
  const { t } = useTranslation();
  const client = useQueryClient();
  const navigation = useAppNavigation();
  const { user, updateUser, definirEtapeOnboarding } = useAuth();
  const { mutateAsync: envoyerLeProfil } = useEnvoi();
  const { isRunning: enCours, run: lancer } = useSingleFlight();

  const envoyer = async (avatarUrl?: string) => {
    if (!user) return;
    const change = changements(user, pseudo, bio.trim(), avatarUrl);
    if (Object.keys(change).length > 0) {
      await envoyerLeProfil(change);
      await updateUser({ ...user, ...change });
      invalidate(client, queryKeys.profile.me, queryKeys.profile.full);
    }
    definirEtapeOnboarding('StartingBalance');
    navigation.reset({ index: 0, routes: [{ name: 'StartingBalance' }] });
  };

  const enregistrer = (avatarUrl?: string) => {
    const session = generationDeSession();
    return envoyer(avatarUrl).catch((failure: unknown) => {
      if (!sessionToujours(session)) return;
      if (getErrorStatus(failure) === PRIS) noterPris();
      else direLEchec(failure);
    });
  };

  const continuer = () =>
    lancer(async () => {
      const session = generationDeSession();
      const photo = await adresseDeLaPhoto().then(
        (adresse) => ({ adresse }),
        () => null,
      );
      // A photo takes its time: by now another member may be here.
      if (!sessionToujours(session)) return;
      if (photo) await enregistrer(photo.adresse);
      else proposerSansPhoto();
    });

  const proposerSansPhoto = () =>
    showAlert(t('onboarding.photoNotSentTitle'), t('onboarding.photoNotSentBody'), [
      {
        text: t('onboarding.photoSkip'),
        style: 'cancel',
        onPress: () => lancer(() => enregistrer()),
      },
      { text: t('common.retry'), onPress: continuer },
    ]);

  return { enCours, continuer };
}
