import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { filet } from '#/design/tokens/surfaceStyles';
import { PRONOSTICS_POUR_GARDER_SON_PALIER } from '#/features/predictions/tierReading';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

const QUESTIONS = ['canTierDecrease', 'exactScore', 'stuck', 'vsLeaderboard'] as const;
type Question = (typeof QUESTIONS)[number];

/** One answer shows at a time. */
export function QuestionsFrequentes() {
  const { carte } = useRefonteV2();
  const [ouverte, setOuverte] = useState<Question | null>(null);
  return (
    <View style={[styles.groupe, { backgroundColor: carte }]}>
      {QUESTIONS.map((id) => (
        <QuestionFrequente
          id={id}
          key={id}
          onPress={() => setOuverte(ouverte === id ? null : id)}
          ouverte={ouverte === id}
        />
      ))}
    </View>
  );
}

function QuestionFrequente({ id, ouverte, onPress }: { id: Question; ouverte: boolean; onPress: () => void }) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityState={{ expanded: ouverte }}
      activeOpacity={0.7}
      flat
      noScale
      onPress={onPress}
      style={[styles.question, id !== QUESTIONS[0] && filet(p.filet, 'haut')]}
      testID={`faq-${id}`}
    >
      <View style={styles.ligne}>
        <TexteV2 style={styles.texte} typo="corpsFort">
          {t(`predictions.faq.${id}.q`)}
        </TexteV2>
        <Icon color={p.texteTertiaire} name={ouverte ? 'chevron-up' : 'chevron-down'} size={17} />
      </View>
      {ouverte ? (
        <TexteV2 couleur={p.texteSecondaire} typo="corpsSerre">
          {id === 'canTierDecrease'
            ? t('refonteV2.classement.faqBaisseReponse', { n: PRONOSTICS_POUR_GARDER_SON_PALIER })
            : t(`predictions.faq.${id}.a`)}
        </TexteV2>
      ) : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  groupe: {
    marginHorizontal: MESURES_V2.marge,
    borderRadius: RAYONS_V2.groupe,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
  question: { gap: ESPACES_V2.m, minHeight: HAUTEURS_V2.rangee, paddingVertical: 18, paddingHorizontal: ESPACES_V2.l },
  ligne: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml },
  texte: { flex: 1 },
});
