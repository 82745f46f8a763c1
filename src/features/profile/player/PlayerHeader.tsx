import { type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { type LayoutChangeEvent, View } from 'react-native';
import { formatWholeZuv } from '#/core/format/amounts';
import { useDoor } from '#/core/navigation/doors';
import { ESPACES_V2 } from '#/design/tokens/layout';
import type { Profile } from '#/features/members/profileRecords';
import { CHOIX_PROFIL_JOUEUR } from '#/features/predictions/profileChoices';
import { useUserTier } from '#/features/predictions/tierQueries';
import { palierDe } from '#/features/predictions/tierReading';
import { BoutonRondVerre } from '#/features/profile/poster/BoutonRondVerre';
import { EnTeteProfil } from '#/features/profile/poster/EnTeteProfil';
import { memberSince } from '#/features/profile/poster/memberSince';
import { compteursConnus, useCounters } from '#/features/profile/poster/useCounters';
import { useFollowCounts } from '#/features/social/follows/followQueries';
import { bilanDe } from '#/features/social/friends/friendBalance';
import { useChallengesWithFriends } from '#/features/social/friends/useChallengesWithFriends';
import { BandeDuJoueur } from './BandeDuJoueur';
import { FeuilleScoreDuJoueur } from './FeuilleScoreDuJoueur';
import { OngletsDuJoueur } from './OngletsDuJoueur';

interface Props {
  profile: Profile;
  /** Only the name and the photo are known yet. */
  enAttente: boolean;
  teSuit: boolean;
  isStranger: boolean;
  actions: ReactNode;
  onBack: () => void;
  onMenu: (() => void) | undefined;
  onLayout: (event: LayoutChangeEvent) => void;
}

/** Everything above the cells of a player's page. */
export function PlayerHeader({ profile, enAttente, teSuit, isStranger, actions, onBack, onMenu, onLayout }: Props) {
  const { id, username: pseudo } = profile;
  const { t } = useTranslation();
  const openCard = useDoor('ProfileShare', 'push');
  const openTiers = useDoor('PredictionTiers');
  const [isScoreOpen, setScoreOpen] = useState(false);
  const progress = useUserTier(id).data;
  const follows = useFollowCounts(id).data ?? {
    followersCount: profile.followerCount,
    followingCount: profile.followingCount,
  };
  const compteurs = useCounters(id, compteursConnus({ length: profile.friendsCount }, follows));
  const bilan = bilanDe(useChallengesWithFriends().bilans, id);

  const hasRecord = bilan.gagnes + bilan.perdus > 0;
  const tier = enAttente ? null : palierDe(progress);
  const showsScore = tier && CHOIX_PROFIL_JOUEUR.scoreExactPublic;
  const openScore = () => setScoreOpen(true);

  return (
    <View>
      <EnTeteProfil
        avatarBlurhash={profile.avatarBlurhash}
        avatarUrl={profile.avatarUrl}
        compteurs={compteurs}
        coverUrl={profile.coverUrl}
        droite={
          <>
            <BoutonRondVerre
              icone="qr-code"
              libelle={t('refonte.profil.entete.partagerSonProfil', { pseudo })}
              onPress={() => openCard({ userId: id })}
              testID="profil-qr"
            />
            {onMenu ? (
              <BoutonRondVerre
                icone="ellipsis-horizontal"
                libelle={t('common.menu')}
                onPress={onMenu}
                testID="profil-menu"
              />
            ) : null}
          </>
        }
        gauche={
          <BoutonRondVerre icone="chevron-back" libelle={t('common.goBack')} onPress={onBack} testID="profil-retour" />
        }
        identifiant={id}
        onLayout={onLayout}
        onPalier={openScore}
        palier={tier}
        pseudo={pseudo}
        teSuit={teSuit}
      />
      <BandeDuJoueur
        actions={actions}
        bilan={hasRecord ? bilan : undefined}
        bio={enAttente ? undefined : profile.bio}
        differenceAmiSuivre={isStranger}
        membreDepuis={memberSince(profile.memberSince, t)}
        onScore={openScore}
        pseudo={pseudo}
        score={showsScore ? { nombre: formatWholeZuv(tier.points), valeur: tier.points } : undefined}
      />
      <View style={{ marginTop: hasRecord ? ESPACES_V2.s : ESPACES_V2.lx }}>
        <OngletsDuJoueur />
      </View>
      <FeuilleScoreDuJoueur
        onClose={() => setScoreOpen(false)}
        onVoirTousLesPaliers={() => openTiers()}
        palier={progress}
        visible={isScoreOpen}
      />
    </View>
  );
}
