import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { filet } from '#/design/tokens/surfaceStyles';
import { nommerIssue } from '#/features/events/eventOutcomes';
import { ancienneteDuPronostic } from '#/features/predictions/predictionLabels';
import type { Prediction } from '#/features/predictions/records';
import { PastilleV2 } from '#/ui/controls/PastilleV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';

const RESULTS = new Map([
  ['CORRECT', 'predictions.resultCorrect'],
  ['INCORRECT', 'predictions.resultIncorrect'],
  ['CANCELLED', 'predictions.resultCancelled'],
] as const);

interface Props {
  prediction: Prediction;
  maintenant: number;
  premiere: boolean;
  onPress: (prediction: Prediction) => void;
}

export function RangeePronostic({ prediction, maintenant, premiere, onPress }: Props) {
  const { id, event, issue, result, createdAt } = prediction;
  const { t, i18n } = useTranslation();
  const colors = useRefonteV2();
  const isStacked = useTexteTresGrand();
  const side = nommerIssue(event, issue, (letter) => (letter === 'A' ? event?.issueA : event?.issueB) || issue);
  const age = ancienneteDuPronostic(createdAt, t, i18n.language, maintenant);
  const outcome = t(RESULTS.get(result as 'CORRECT') ?? 'predictions.resultPending');
  return (
    <Touchable
      accessibilityLabel={[event?.title, side, age, outcome].filter(Boolean).join(', ')}
      flat
      onPress={() => onPress(prediction)}
      scale="subtle"
      style={[styles.row, isStacked && styles.stacked, !premiere && filet(colors.filet, 'haut')]}
      testID={`profil-pronostic-${id}`}
    >
      <View style={[styles.words, !isStacked && styles.rest]}>
        <TexteV2 numberOfLines={isStacked ? undefined : 2} typo="titreEvenement">
          {event?.title}
        </TexteV2>
        <View style={styles.line}>
          {side ? <PastilleV2 libelle={side} tronquee variante="forte" /> : null}
          <TexteV2 couleur={colors.texteTertiaire} numberOfLines={1} typo="meta">
            {age}
          </TexteV2>
        </View>
      </View>
      <View>
        <PastilleV2 libelle={outcome} variante={result === 'CORRECT' ? 'gain' : 'neutre'} />
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml, padding: ESPACES_V2.l },
  stacked: { flexDirection: 'column', alignItems: 'flex-start' },
  words: { gap: ESPACES_V2.m, maxWidth: '100%' },
  rest: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.m },
});
