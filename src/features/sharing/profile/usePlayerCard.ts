import { useTranslation } from 'react-i18next';
import { lienDuQr, moisDArrivee, SITE_IMPRIME } from '#/core/links/cardWords';
import { DeepLinks } from '#/core/links/shareLinks';
import { matiereDuJoueur } from '#/design/color/materials';
import { useAuth } from '#/features/auth/useAuth';
import { useMyProfile } from '#/features/members/ownProfile';
import { usePublicProfile } from '#/features/members/publicProfile';
import { usePredictionStats } from '#/features/predictions/predictionQueries';
import { useDevinLeaderboard } from '#/features/predictions/rankingQueries';
import { useMyTier, useUserTier } from '#/features/predictions/tierQueries';
import { figuresDePalier } from '#/features/sharing/playerCard/figures';
import { useFriends } from '#/features/social/friends/friendQueries';

const TAILLE_TOP_DEVINS = 10;

/** What the card of another member shows; without an id, the member's own. */
export function usePlayerCard(autreId: string | undefined) {
  const { t, i18n } = useTranslation();
  const { user } = useAuth();
  const autre = autreId !== undefined;
  const siMoi = { enabled: !autre };
  const monProfil = useMyProfile(siMoi);
  const sonProfil = usePublicProfile(autreId ?? '');
  const monPalier = useMyTier();
  const sonPalier = useUserTier(autreId);
  const { data: mesAmis } = useFriends(siMoi);
  const { data: mesPronostics } = usePredictionStats(siMoi);
  const { data: classement } = useDevinLeaderboard('all_time', TAILLE_TOP_DEVINS);

  const membre = autre ? sonProfil.data : user;
  // A profile that stands in while the real one loads knows the name and the photo alone.
  const profil = autre ? (sonProfil.isPlaceholderData ? undefined : sonProfil.data) : monProfil.data;
  const pseudo = membre?.username || t('profile.player');
  const identifiant = autreId ?? user?.id ?? pseudo;
  const lien = DeepLinks.profile(identifiant);
  const place = autre ? classement?.data.find(({ userId }) => userId === autreId)?.rank : classement?.me?.rank;

  return {
    lien,
    /** Why there is no card to show yet. */
    absence: autre && !membre ? { aEchoue: sonProfil.isError, reessayer: () => void sonProfil.refetch() } : null,
    carte: {
      ...figuresDePalier(autre ? sonPalier.data : monPalier.data),
      identifiant,
      pseudo,
      autre,
      avatarUrl: membre?.avatarUrl ?? null,
      avatarBlurhash: membre?.avatarBlurhash ?? undefined,
      matiere: matiereDuJoueur(identifiant, profil?.avatar?.dominantColor),
      depuis: moisDArrivee(profil?.memberSince, i18n.language),
      rang: place ? { rang: place, sur: classement?.me?.totalRanked ?? null } : null,
      pronostics: autre ? null : mesPronostics === null ? 0 : (mesPronostics?.totalPredictions ?? null),
      amis: (autre ? profil?.friendsCount : mesAmis?.length) ?? null,
      lienAffiche: SITE_IMPRIME,
      lienQr: lienDuQr(lien),
    },
  };
}
