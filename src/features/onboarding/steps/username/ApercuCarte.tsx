import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { lienDuQr, moisDArrivee, SITE_IMPRIME } from '#/core/links/cardWords';
import { DeepLinks } from '#/core/links/shareLinks';
import { matiereDuJoueur } from '#/design/color/materials';
import type { AuthUser } from '#/features/auth/session';
import { useMyProfile } from '#/features/members/ownProfile';
import { useMyTier } from '#/features/predictions/tierQueries';
import { CarteDeJoueurV2 } from '#/features/sharing/playerCard/CarteDeJoueurV2';
import { CARTE_JOUEUR_V2 } from '#/features/sharing/playerCard/cardGeometry';
import { figuresDePalier } from '#/features/sharing/playerCard/figures';

interface ApercuCarteProps {
  membre: AuthUser;
  pseudo: string;
  photoUrl: string | null;
}

/** The newcomer's player card, as it fills while they type. */
export function ApercuCarte({ membre, pseudo, photoUrl }: ApercuCarteProps) {
  const { t, i18n } = useTranslation();
  const { data: profil } = useMyProfile();
  const { data: progress } = useMyTier();
  return (
    <View
      accessibilityLabel={t('onboarding.cardPreview', { pseudo })}
      accessibilityRole="image"
      accessible
      style={styles.cadre}
      testID="username-card"
    >
      <View aria-hidden style={styles.carte}>
        <CarteDeJoueurV2
          {...figuresDePalier(progress)}
          amis={profil?.friendsCount ?? null}
          avatarUrl={photoUrl}
          depuis={moisDArrivee(profil?.memberSince, i18n.language)}
          identifiant={membre.id}
          lienAffiche={SITE_IMPRIME}
          lienQr={lienDuQr(DeepLinks.profile(membre.id))}
          matiere={matiereDuJoueur(membre.id, profil?.avatar?.dominantColor)}
          pronostics={profil ? 0 : null}
          pseudo={pseudo}
          rang={null}
        />
      </View>
    </View>
  );
}

const ECHELLE = 0.7;

const styles = StyleSheet.create({
  cadre: {
    alignSelf: 'center',
    width: CARTE_JOUEUR_V2.largeur * ECHELLE,
    height: CARTE_JOUEUR_V2.hauteur * ECHELLE,
  },
  carte: { transformOrigin: 'top left', transform: [{ scale: ECHELLE }] },
});
