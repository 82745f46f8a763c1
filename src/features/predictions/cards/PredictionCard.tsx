import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { withAlpha } from '#/design/images/withAlpha';
import type { ObsidianPalette } from '#/design/palette/obsidian';
import type { Palette } from '#/design/palette/palette';
import { useTheme } from '#/design/theme/useTheme';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { iconeIssue, nommerIssue } from '#/features/events/eventOutcomes';
import { type EtatDePronostic, etatDuPronostic } from '#/features/predictions/page/historyRules';
import { ancienneteDuPronostic, libelleDesPoints } from '#/features/predictions/predictionLabels';
import type { Prediction } from '#/features/predictions/records';
import { Icon } from '#/ui/icon/Icon';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

const RESULTATS = {
  juste: { result: 'CORRECT', icone: 'checkmark-circle', texte: 'predictions.resultCorrect' },
  faux: { result: 'INCORRECT', icone: 'close-circle', texte: 'predictions.resultIncorrect' },
  attente: { result: 'PENDING', icone: 'hourglass', texte: 'predictions.resultPending' },
  annule: { result: 'CANCELLED', icone: 'ban', texte: 'predictions.resultCancelled' },
} as const satisfies Record<EtatDePronostic, object>;

export function teinteDEtat(
  result: string,
  { role, menuIcon, surfaces, text }: Palette,
  { semantic }: ObsidianPalette,
) {
  if (result === 'CORRECT') return { fond: role.accentTintSoft, encre: role.accentText };
  if (result === 'INCORRECT') return { fond: semantic.lossTint, encre: semantic.lossText };
  if (result === 'PENDING') return { fond: withAlpha(menuIcon.stats, 0.12), encre: menuIcon.stats };
  return { fond: surfaces.subtle, encre: text.secondary };
}

interface Props {
  prediction: Prediction;
  onPress?: () => void;
}

export const PredictionCard = memo(function PredictionCard({ prediction, onPress }: Props) {
  const { t, i18n } = useTranslation();
  const { colors, paletteV2 } = useTheme();
  const { event, eventId, issue, createdAt, pointsEarned } = prediction;
  const { result, icone, texte } = RESULTATS[etatDuPronostic(prediction)];
  const { fond, encre } = teinteDEtat(result, colors, paletteV2);
  const titre = event?.title || `Event #${eventId.slice(0, 6)}`;
  const image = iconeIssue(event, issue);

  return (
    <Touchable
      accessibilityLabel={`${titre}, ${t(texte)}`}
      accessibilityRole="button"
      activeOpacity={0.8}
      onPress={onPress}
      style={[styles.carte, { backgroundColor: colors.brand.surface }]}
    >
      <TexteV2 couleur={colors.text.main} numberOfLines={2} typo="titreEvenement">
        {titre}
      </TexteV2>
      <View style={styles.ligne}>
        <View style={[styles.pastille, { backgroundColor: colors.surfaces.subtle }]}>
          {image ? <OptimizedImage borderRadius={7} size={14} uri={image} /> : null}
          <TexteV2 couleur={colors.text.main} numberOfLines={1} style={styles.souple} typo="petitGras">
            {nommerIssue(event, issue, (camp) => event?.[`issue${camp}`] || `Option ${camp}`)}
          </TexteV2>
        </View>
        <TexteV2 couleur={colors.text.tertiary} numberOfLines={1} typo="petit">
          {`· ${ancienneteDuPronostic(createdAt, t, i18n.language)}`}
        </TexteV2>
      </View>
      <View style={styles.ligne}>
        <View
          style={[styles.pastille, styles.etat, { backgroundColor: fond }]}
          testID={`prediction-etat-${result.toLowerCase()}`}
        >
          <Icon color={encre} name={icone} size={13} />
          <TexteV2 couleur={encre} typo="petitGras">
            {t(texte)}
          </TexteV2>
        </View>
        {pointsEarned > 0 ? (
          <TexteV2 couleur={colors.text.secondary} typo="issuePetiteGras">
            {libelleDesPoints(result, pointsEarned, t)}
          </TexteV2>
        ) : null}
        <Icon color={colors.text.tertiary} name="chevron-forward" size={14} />
      </View>
    </Touchable>
  );
});

const styles = StyleSheet.create({
  carte: { gap: ESPACES_V2.m, padding: ESPACES_V2.l, borderRadius: RAYONS_V2.carteListe, borderCurve: 'continuous' },
  ligne: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.s },
  pastille: {
    flexDirection: 'row',
    flexShrink: 1,
    alignItems: 'center',
    gap: ESPACES_V2.xs,
    paddingVertical: ESPACES_V2.xs,
    paddingHorizontal: ESPACES_V2.m,
    borderRadius: RAYONS_V2.pastille,
  },
  etat: { marginRight: 'auto' },
  souple: { flexShrink: 1 },
});
