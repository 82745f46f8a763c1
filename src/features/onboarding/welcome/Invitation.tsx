import { type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppNavigation } from '#/core/navigation/navigationRef';
import { arriveeEnFondu, arriveeParLeBas } from '#/design/motion/arrivees';
import { motion } from '#/design/motion/motion';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { SOMBRE_V2 } from '#/design/tokens/colors';
import { COMPOSANTS_V2, ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { familleV2 } from '#/design/tokens/textRoles';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import { manqueDOmbre, Ombre } from './Ombre';

const ECART_ENTRE_GROUPES = 40;

/** What the app is, and the two ways in. */
export function Invitation() {
  const { bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const [haut, setHaut] = useState(height);
  return (
    <View
      onLayout={({ nativeEvent }) => setHaut(nativeEvent.layout.y)}
      style={[styles.bloc, { paddingBottom: Math.max(COMPOSANTS_V2.actionCollee.bas, bottom + ESPACES_V2.xl) }]}
    >
      <Ombre force={manqueDOmbre(haut / height)} />
      <Groupe rang={0}>
        <Titre />
      </Groupe>
      <Groupe rang={1}>
        <Promesse />
      </Groupe>
      <Groupe rang={2}>
        <Entrees />
      </Groupe>
    </View>
  );
}

function Groupe({ rang, children }: { rang: number; children: ReactNode }) {
  const reduit = useMouvementReduit();
  const arrivee = reduit
    ? arriveeEnFondu(motion.duration.snappy, 0)
    : arriveeParLeBas(motion.duration.fast, rang * ECART_ENTRE_GROUPES);
  return <Animated.View style={arrivee}>{children}</Animated.View>;
}

function Titre() {
  const { t } = useTranslation();
  return (
    <TexteV2
      accessibilityRole="header"
      couleur={SOMBRE_V2.texte}
      // It is large already, and larger text below needs the room on a small phone.
      maxFontSizeMultiplier={1}
      testID="welcome-titre"
      typo="titreBienvenue"
    >
      {[t('onboarding.welcomeTitleL1'), t('onboarding.welcomeTitleL2'), t('onboarding.welcomeTitleL3')].join('\n')}
    </TexteV2>
  );
}

function Promesse() {
  const { t } = useTranslation();
  return (
    <View style={styles.promesse}>
      <TexteV2 couleur={SOMBRE_V2.texteSecondaire}>
        {t('onboarding.welcomeBodyLead')}
        <TexteV2 couleur={SOMBRE_V2.texte} style={styles.fort}>
          {t('onboarding.welcomeBodyStrong')}
        </TexteV2>
      </TexteV2>
      <TexteV2 couleur={SOMBRE_V2.texteTertiaire} testID="welcome-sans-argent-reel" typo="meta">
        {t('onboarding.welcomeNoRealMoney')}
      </TexteV2>
    </View>
  );
}

function Entrees() {
  const { t } = useTranslation();
  const { navigate } = useAppNavigation();
  const question = t('onboarding.welcomeHasAccount');
  const connexion = t('onboarding.welcomeSignIn');
  return (
    <View style={styles.entrees}>
      <BoutonV2
        libelle={t('onboarding.welcomeCta')}
        onPress={() => navigate('Interests')}
        pleineLargeur
        suffixe={(encre) => <Icon color={encre} name="arrow-forward" size={18} />}
        taille="tresGrand"
        testID="welcome-cta"
        variante="principal"
      />
      <Touchable
        accessibilityLabel={`${question} ${connexion}`}
        noScale
        onPress={() => navigate('Login')}
        style={styles.connexion}
        testID="welcome-signin"
      >
        <TexteV2 align="center" couleur={SOMBRE_V2.texte} typo="corpsFort">
          {`${question} `}
          <TexteV2 couleur={SOMBRE_V2.texte} style={styles.fort} typo="corpsFort">
            {connexion}
          </TexteV2>
        </TexteV2>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  bloc: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingHorizontal: MESURES_V2.marge + ESPACES_V2.ml,
  },
  promesse: { gap: ESPACES_V2.m, marginTop: ESPACES_V2.xl },
  fort: { fontFamily: familleV2('corpsSerreGras') },
  entrees: { gap: ESPACES_V2.s, marginTop: ESPACES_V2.xxl + 2 },
  connexion: { minHeight: MESURES_V2.cible, alignItems: 'center', justifyContent: 'center' },
});
