import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { withAlpha } from '#/design/images/withAlpha';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, MESURES_V2 } from '#/design/tokens/layout';
import type { AuthUser } from '#/features/auth/session';
import { useAuth } from '#/features/auth/useAuth';
import { EnTeteCouloir } from '#/features/onboarding/corridor/kit/EnTeteCouloir';
import { PiedCouloir } from '#/features/onboarding/corridor/kit/PiedCouloir';
import { TitreCouloir } from '#/features/onboarding/corridor/kit/TitreCouloir';
import { ZoneDeSaisie } from '#/features/onboarding/corridor/kit/ZoneDeSaisie';
import { ONBOARDING_STEP } from '#/features/onboarding/corridor/steps';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { avecCouloirSombre } from '#/ui/corridor/CouloirSombre';
import { ApercuCarte } from './ApercuCarte';
import { AvisSurLePseudo, estRefuse } from './AvisSurLePseudo';
import { ChampBio } from './ChampBio';
import { PhotoEtPseudo } from './PhotoEtPseudo';
import { Propositions } from './Propositions';
import { type EtatDuPseudo, useDisponibilite } from './useDisponibilite';
import { useEnregistrement } from './useEnregistrement';
import { usePhoto } from './usePhoto';

const PRETS: readonly EtatDuPseudo[] = ['libre', 'mien', 'inconnu'];

function Etape({ membre }: { membre: AuthUser }) {
  const { t } = useTranslation();
  const { page } = useRefonteV2();
  const [pseudo, setPseudo] = useState('');
  const [bioSaisie, setBio] = useState<string>();
  const bio = bioSaisie ?? membre.bio ?? '';
  const { uri, choisir, adresse } = usePhoto();
  const { etat, suggestions, noterPris } = useDisponibilite(pseudo);
  const { enCours, continuer } = useEnregistrement({ pseudo, bio, adresseDeLaPhoto: adresse, noterPris });
  const pret = PRETS.includes(etat);
  const photoUrl = uri ?? membre.avatarUrl ?? null;
  const vide = pseudo === '';
  return (
    <>
      <View style={styles.plein}>
        <ZoneDeSaisie pied={DEGAGEMENT} style={styles.contenu}>
          <TitreCouloir sousTitre={t('onboarding.usernameSubtitle')} titre={t('onboarding.usernameTitle')} />
          <PhotoEtPseudo
            enErreur={estRefuse(etat)}
            onPhoto={choisir}
            onPseudo={setPseudo}
            onValider={() => {
              if (pret) continuer();
            }}
            photoUrl={photoUrl}
            pseudo={pseudo}
          />
          <AvisSurLePseudo etat={etat} />
          <Propositions
            libelle={vide ? (nom) => t('onboarding.usernameKeep', { pseudo: nom }) : undefined}
            noms={vide ? [membre.username].filter(Boolean) : suggestions}
            onChoisir={setPseudo}
          />
          <ChampBio bio={bio} onBio={setBio} />
          <ApercuCarte
            membre={membre}
            photoUrl={photoUrl}
            pseudo={pseudo || membre.username || t('onboarding.usernamePlaceholder')}
          />
        </ZoneDeSaisie>
        <LinearGradient colors={[withAlpha(page, 0), page]} style={styles.fondu} />
      </View>
      <PiedCouloir avecClavier>
        <BoutonV2
          chargement={enCours}
          desactive={!pret}
          libelle={t('common.continue')}
          onPress={continuer}
          pleineLargeur
          taille="grand"
          testID="username-cta"
          variante="principal"
        />
      </PiedCouloir>
    </>
  );
}

/** The name that others will see, and the card that comes with it. */
function Ecran() {
  const { page } = useRefonteV2();
  const { top } = useSafeAreaInsets();
  const { user, refreshBalance } = useAuth();
  useEffect(() => {
    // The last run may have saved a name without hearing of it, and the next step shows the balance.
    refreshBalance();
  }, [refreshBalance]);
  return (
    <View style={[styles.plein, { backgroundColor: page, paddingTop: top }]} testID="username-screen">
      <EnTeteCouloir etape={ONBOARDING_STEP.username} />
      {user ? <Etape membre={user} /> : null}
    </View>
  );
}

export const UsernameScreen = avecCouloirSombre(Ecran);

const FONDU = 96;
const DEGAGEMENT = HAUTEURS_V2.boutonGrand + ESPACES_V2.ml + MESURES_V2.sections;

const styles = StyleSheet.create({
  plein: { flex: 1 },
  contenu: {
    gap: ESPACES_V2.lx,
    paddingTop: ESPACES_V2.m,
    paddingBottom: FONDU,
    paddingHorizontal: MESURES_V2.marge,
  },
  fondu: { position: 'absolute', left: 0, right: 0, bottom: 0, height: FONDU, pointerEvents: 'none' },
});
