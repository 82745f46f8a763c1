import { useQueryClient } from '@tanstack/react-query';
import { useTranslation } from 'react-i18next';
import { getErrorMessage, getErrorStatus } from '#/core/api/apiErrors';
import { invalidate } from '#/core/cache/invalidate';
import { queryKeys } from '#/core/cache/queryKeys';
import { isRefusal } from '#/core/money/outcome';
import { useAppNavigation } from '#/core/navigation/navigationRef';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { useSingleFlight } from '#/core/useSingleFlight';
import type { AuthUser } from '#/features/auth/session';
import { useAuth } from '#/features/auth/useAuth';
import { updateMyProfile } from '#/features/members/accountApi';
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

function direLEchec(failure: unknown, refus: boolean) {
  const raison = refus ? getErrorMessage(failure) : i18n.t('onboarding.usernameSaveErrorBody');
  showAlert(i18n.t('onboarding.usernameSaveErrorTitle'), raison);
}

/** Saves what the newcomer chose and goes on to the next step. */
export function useEnregistrement({ pseudo, bio, adresseDeLaPhoto, noterPris }: Choix) {
  const { t } = useTranslation();
  const client = useQueryClient();
  const navigation = useAppNavigation();
  const { user, updateUser, refreshBalance, definirEtapeOnboarding } = useAuth();
  const { isRunning: enCours, run: lancer } = useSingleFlight();

  const envoyer = async (session: number, avatarUrl?: string) => {
    if (!user) return;
    const change = changements(user, pseudo, bio.trim(), avatarUrl);
    if (Object.keys(change).length > 0) {
      await updateMyProfile(change);
      if (!sessionToujours(session)) return;
      await updateUser({ ...user, ...change });
      invalidate(client, queryKeys.profile.me, queryKeys.profile.full);
    }
    definirEtapeOnboarding('StartingBalance');
    navigation.reset({ index: 0, routes: [{ name: 'StartingBalance' }] });
  };

  const refuser = (failure: unknown) => {
    if (getErrorStatus(failure) === PRIS) return noterPris();
    const refus = isRefusal(failure);
    // Perhaps the answer alone got lost: the name is then the member's own by now.
    if (!refus) refreshBalance();
    direLEchec(failure, refus);
  };

  const enregistrer = (session: number, avatarUrl?: string) =>
    envoyer(session, avatarUrl).catch((failure: unknown) => {
      // Signed out meanwhile, there is nobody here to tell.
      if (sessionToujours(session)) refuser(failure);
    });

  const continuer = () =>
    lancer(async () => {
      const session = generationDeSession();
      const photo = await adresseDeLaPhoto().then(
        (adresse) => ({ adresse }),
        () => null,
      );
      // A photo takes its time: by now another member may be here.
      if (!sessionToujours(session)) return;
      if (photo) await enregistrer(session, photo.adresse);
      else proposerSansPhoto();
    });

  const proposerSansPhoto = () =>
    showAlert(t('onboarding.photoNotSentTitle'), t('onboarding.photoNotSentBody'), [
      {
        text: t('onboarding.photoSkip'),
        style: 'cancel',
        onPress: () => lancer(() => enregistrer(generationDeSession())),
      },
      { text: t('common.retry'), onPress: continuer },
    ]);

  return { enCours, continuer };
}
