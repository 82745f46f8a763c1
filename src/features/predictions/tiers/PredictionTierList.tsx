import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatNombre } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, HAUTEURS_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { filet } from '#/design/tokens/surfaceStyles';
import type { PredictorTier } from '#/features/predictions/records';
import { nomDePalier, parNiveau } from '#/features/predictions/tierReading';
import { PastilleV2 } from '#/ui/controls/PastilleV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { usePlafondSaisie, useTexteTresGrand } from '#/ui/text/textScale';

interface Props {
  tiers: readonly PredictorTier[];
  currentLevel?: number | undefined;
}

export const PredictionTierList = memo(function PredictionTierList({ tiers, currentLevel }: Props) {
  const { carte } = useRefonteV2();
  return (
    <View style={[styles.groupe, { backgroundColor: carte }]} testID="paliers-liste">
      {parNiveau(tiers).map((tier, index) => (
        <TierRow isCurrent={tier.level === currentLevel} isFirst={index === 0} key={tier.level} tier={tier} />
      ))}
    </View>
  );
});

function TierRow({ tier, isCurrent, isFirst }: { tier: PredictorTier; isCurrent: boolean; isFirst: boolean }) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const stacked = useTexteTresGrand();
  const nameCap = usePlafondSaisie();
  const { level, minScore, maxScore } = tier;
  const name = nomDePalier(tier.name);
  const range =
    typeof maxScore === 'number'
      ? `${formatNombre(minScore)}\u202F–\u202F${formatNombre(maxScore)}`
      : t('refonteV2.classement.paliersEtPlus', { n: formatNombre(minScore) });
  const mark = isCurrent && t('predictions.tiers.currentBadge');
  const spoken = [
    t('predictions.tiers.tierNumber', { n: level }),
    name,
    `${range} ${t('predictions.tiers.points')}`,
    mark,
  ];

  return (
    <View
      accessibilityLabel={spoken.filter(Boolean).join(', ')}
      accessibilityRole="summary"
      accessible
      style={[styles.rangee, !isFirst && filet(p.filet, 'haut')]}
      testID={`palier-${level}`}
    >
      <TexteV2 align="center" style={styles.niveau} typo="titreCarte">
        {level}
      </TexteV2>
      <View style={stacked ? styles.pile : styles.ligne} testID={stacked ? `palier-${level}-pile` : undefined}>
        {/* Titles grow less than texts: the member's own tier would be the smallest of the list. */}
        <TexteV2
          maxFontSizeMultiplier={nameCap}
          style={!stacked && styles.nom}
          typo={isCurrent ? 'titreCarte' : 'corpsFort'}
        >
          {name}
        </TexteV2>
        <View style={styles.bornes}>
          {mark ? <PastilleV2 libelle={mark} /> : null}
          <TexteV2 couleur={p.texteSecondaire} typo="corpsSerre">
            {range}
          </TexteV2>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  groupe: {
    marginHorizontal: MESURES_V2.marge,
    borderRadius: RAYONS_V2.groupe,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
  rangee: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: COMPOSANTS_V2.rangee.ecart,
    minHeight: HAUTEURS_V2.rangee,
    paddingVertical: COMPOSANTS_V2.rangee.rembourrageV,
    paddingHorizontal: COMPOSANTS_V2.rangee.rembourrageH,
  },
  niveau: { width: 36 },
  ligne: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.m },
  pile: { flex: 1, gap: ESPACES_V2.xs },
  nom: { flex: 1 },
  bornes: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: ESPACES_V2.m,
    rowGap: ESPACES_V2.xs,
  },
});
