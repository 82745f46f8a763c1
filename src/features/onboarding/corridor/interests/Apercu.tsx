import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import type { InterestKey } from '#/features/onboarding/corridor/interestTable';
import { RangeeApercu } from './RangeeApercu';
import { useApercu } from './useApercu';

/** Two events of the chosen subjects. */
export function Apercu({ choisis }: { choisis: readonly InterestKey[] }) {
  const { t } = useTranslation();
  const { carte } = useRefonteV2();
  const [maintenant] = useState(() => Date.now());
  const evenements = useApercu(choisis);
  if (evenements.length === 0) return null;
  return (
    <Animated.View
      accessibilityLabel={t('refonteV2.couloir.interets.apercuA11y')}
      entering={FadeIn.duration(motion.duration.fast)}
      style={[styles.carte, { backgroundColor: carte }]}
      testID="interests-apercu"
    >
      {evenements.map((evenement, index) => (
        <RangeeApercu evenement={evenement} key={evenement.id} maintenant={maintenant} premiere={index === 0} />
      ))}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  carte: {
    marginTop: MESURES_V2.sectionsDenses,
    paddingVertical: ESPACES_V2.xs,
    paddingHorizontal: ESPACES_V2.l,
    borderRadius: RAYONS_V2.groupe,
    borderCurve: 'continuous',
  },
});
