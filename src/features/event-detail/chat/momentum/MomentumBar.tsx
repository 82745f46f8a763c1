import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatNombre, formatPct, formatZuv } from '#/core/format/amounts';
import type { TintTable } from '#/design/images/outcomeTints';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Barre } from './Barre';
import { Camp } from './Camp';
import { type SegmentDeJauge, segmentEnTete } from './segments';

export interface MomentumBarProps {
  segments: readonly SegmentDeJauge[];
  totalBets: number;
  /** In hundredths of a ZUV. */
  totalPool?: number | null | undefined;
  couleurs?: TintTable | null | undefined;
}

/** How the stakes are spread, above those who talk about it. */
export function MomentumBar({ segments, totalBets, totalPool, couleurs }: MomentumBarProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const tresGrand = useTexteTresGrand();
  const enTete = segmentEnTete(segments);
  if (!enTete) return null;

  const deuxCotes = segments.length === 2;
  const paris = `${formatNombre(totalBets)} ${t('eventDetail.betsUnit', { count: totalBets })}`;
  const total = [
    totalPool && totalPool > 0 ? t('eventDetail.jaugeTotal', { paris, montant: formatZuv(totalPool) }) : paris,
    ...(deuxCotes ? [] : [t('eventDetail.jaugeIssues', { count: segments.length })]),
  ].join(' · ');
  const parts = segments.map(({ label, percent }) => `${label} ${formatPct(percent)}`).join(', ');
  return (
    <View
      accessibilityLabel={t('eventDetail.jaugeA11y', { parts, total })}
      accessible
      style={[styles.carte, { backgroundColor: p.carte }]}
      testID="chat-jauge"
    >
      <View style={[styles.camps, tresGrand && styles.enPile]} testID="chat-jauge-camps">
        {deuxCotes ? (
          segments.map((segment, place) => (
            <Camp droite={place === 1} key={segment.code} segment={segment} tresGrand={tresGrand} />
          ))
        ) : (
          <Camp segment={enTete} tresGrand={tresGrand} />
        )}
      </View>
      <Barre couleurs={couleurs} enTete={enTete.code} segments={segments} />
      <TexteV2 couleur={p.texteTertiaire} typo="meta">
        {total}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  carte: {
    gap: ESPACES_V2.m,
    marginHorizontal: MESURES_V2.marge,
    marginTop: ESPACES_V2.ml,
    marginBottom: ESPACES_V2.xs,
    paddingHorizontal: ESPACES_V2.l,
    paddingVertical: ESPACES_V2.ml,
    borderRadius: RAYONS_V2.bloc,
    borderCurve: 'continuous',
  },
  camps: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: ESPACES_V2.ml },
  enPile: { flexDirection: 'column', alignItems: 'flex-start', gap: ESPACES_V2.xs },
});
