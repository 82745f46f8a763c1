import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useAppNavigation } from '#/core/navigation/navigationRef';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { saveLocalInterests } from '#/features/auth/corridorMarkers';
import {
  type InterestKey,
  ONBOARDING_INTERESTS,
  ONBOARDING_MIN_INTERESTS,
} from '#/features/onboarding/corridor/interestTable';
import { PageCouloir } from '#/features/onboarding/corridor/kit/PageCouloir';
import { PastilleSujet } from '#/features/onboarding/corridor/kit/PastilleSujet';
import { PiedCouloir } from '#/features/onboarding/corridor/kit/PiedCouloir';
import { TitreCouloir } from '#/features/onboarding/corridor/kit/TitreCouloir';
import { ONBOARDING_STEP } from '#/features/onboarding/corridor/steps';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { avecCouloirSombre } from '#/ui/corridor/CouloirSombre';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Apercu } from './Apercu';
import { useEntree } from './useEntree';

/** A key chosen again goes to the end: the order says what matters most. */
const basculer = (choisis: readonly InterestKey[], key: InterestKey) =>
  choisis.includes(key) ? choisis.filter((one) => one !== key) : [...choisis, key];

function Ecran() {
  const { t } = useTranslation();
  const navigation = useAppNavigation();
  const entree = useEntree();
  const [choisis, setChoisis] = useState<readonly InterestKey[]>([]);

  const continuer = () => saveLocalInterests(choisis).then(() => navigation.navigate('ZarnelReveal'));

  return (
    <PageCouloir etape={ONBOARDING_STEP.interests} testID="interests-screen">
      <ScrollView showsVerticalScrollIndicator={false} style={styles.zone}>
        <Animated.View style={[styles.contenu, entree]}>
          <TitreCouloir sousTitre={t('onboarding.interestsSubtitle')} titre={t('onboarding.interestsTitle')} />
          <View style={styles.sujets}>
            {ONBOARDING_INTERESTS.map(({ key, labelKey }) => (
              <PastilleSujet
                choisie={choisis.includes(key)}
                key={key}
                libelle={t(labelKey)}
                onPress={() => setChoisis(basculer(choisis, key))}
                testID={`interest-pill-${key}`}
              />
            ))}
          </View>
          <Apercu choisis={choisis} />
        </Animated.View>
      </ScrollView>
      <Pied manquants={ONBOARDING_MIN_INTERESTS - choisis.length} onContinuer={continuer} />
    </PageCouloir>
  );
}

function Pied({ manquants, onContinuer }: { manquants: number; onContinuer: () => void }) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  const pret = manquants <= 0;
  return (
    <PiedCouloir>
      {pret ? null : (
        <TexteV2 align="center" couleur={texteTertiaire} testID="interests-counter" typo="meta">
          {t('onboarding.interestsHintMore', { count: manquants })}
        </TexteV2>
      )}
      <BoutonV2
        desactive={!pret}
        libelle={
          pret
            ? t('onboarding.interestsReadyStrong') + t('onboarding.interestsReadyRest')
            : t('onboarding.interestsContinue')
        }
        onPress={onContinuer}
        pleineLargeur
        taille="grand"
        testID="interests-continue"
        variante="principal"
      />
    </PiedCouloir>
  );
}

export const InterestsScreen = avecCouloirSombre(Ecran);

const styles = StyleSheet.create({
  zone: { flex: 1 },
  contenu: { paddingTop: ESPACES_V2.m, paddingBottom: ESPACES_V2.l, paddingHorizontal: MESURES_V2.marge },
  sujets: { flexDirection: 'row', flexWrap: 'wrap', gap: ESPACES_V2.m, marginTop: ESPACES_V2.xl },
});
