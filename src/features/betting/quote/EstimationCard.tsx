import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatAmountCentimes, MOINS } from '#/core/format/currency';
import { TEST_IDS } from '#/core/testIds';
import { radiusV2 } from '#/design/palette/radiusV2';
import { useObsidienne } from '#/design/theme/useTheme';
import type { TextStyleV2 } from '#/design/tokens/typeScale';
import { DEFAULT_COMMISSION_RATE, estimationLocale } from '#/features/betting/rules/stakes';
import { LiveNumber } from '#/ui/motion/LiveNumber';
import { Text } from '#/ui/text/Text';
import { type BetEstimate, devisChiffre, motifDuDevis } from './estimate';

interface EstimationCardProps {
  /** The stake, in hundredths of a ZUV. */
  amount: number;
  /** 0.05 is 5 %. */
  commissionRate?: number;
  commissionNote?: string;
  /** Lets the figures glide to their new values. */
  animated?: boolean;
  /** Whether the doubled stake says what the event pays. */
  modeleApplicable?: boolean;
  /** What is known of the win; worked out from the stake when absent. */
  estimation?: BetEstimate;
}

interface FigureProps {
  signe: string;
  /** In hundredths of a ZUV; null while there is nothing to tell. */
  centimes: number | null;
  type: TextStyleV2;
  couleur: string;
  couleurUnite: string;
  /** Names the gliding figure; it stands still without. */
  glisse?: string;
}

const UNITE = ' ZUV';

function Figure({ signe, centimes, type, couleur, couleurUnite, glisse }: FigureProps) {
  const { type: types } = useObsidienne();
  const style = [type, { color: couleur }];
  if (centimes === null) return <Text style={style}>{'—'}</Text>;
  const ecrire = (value: number) => signe + formatAmountCentimes(Math.round(value));
  if (glisse) {
    return <LiveNumber format={(value) => ecrire(value) + UNITE} testID={glisse} textStyle={style} value={centimes} />;
  }
  return (
    <Text style={style}>
      {ecrire(centimes)}
      <Text style={[types.text.label, { color: couleurUnite }]}>{UNITE}</Text>
    </Text>
  );
}

/** What a win would bring: the pot, the commission taken from it, and what is left beyond the stake. */
export function EstimationCard({
  amount,
  commissionRate = DEFAULT_COMMISSION_RATE,
  commissionNote,
  animated = false,
  modeleApplicable = true,
  estimation,
}: EstimationCardProps) {
  const { t } = useTranslation();
  const { v2, type } = useObsidienne();
  const known = estimation ? devisChiffre(estimation) : modeleApplicable && amount > 0;
  const figures = estimation ?? estimationLocale(amount, commissionRate);
  const tauxBp = estimation?.tauxBp ?? Math.round(commissionRate * 10_000);
  const shown = (value: number | null) => (known ? (value ?? 0) : null);
  const glisse = (name: string) => (animated ? `estimation-${name}-live` : undefined);
  const motif = motifDuDevis(estimation, t);
  const { primary, secondary, tertiary } = v2.text;

  return (
    <View style={[styles.carte, { backgroundColor: v2.sheet.surface }]} testID={TEST_IDS.BETTING.POTENTIAL_WIN}>
      <View accessible style={styles.rangee}>
        <Text style={[type.text.label, { color: secondary }]}>{t('bets.grossGain')}</Text>
        <Figure
          centimes={shown(figures.brut)}
          couleur={primary}
          couleurUnite={tertiary}
          glisse={glisse('gainbrut')}
          signe="+"
          type={type.mono.sheetValue}
        />
      </View>
      <View accessible style={styles.rangee}>
        <Text style={[type.text.label, styles.libelle, { color: secondary }]}>
          {t('bets.commission', { percent: Math.round(tauxBp / 100) })}
          {commissionNote ? <Text style={{ color: tertiary }}>{` ${commissionNote}`}</Text> : null}
        </Text>
        <Figure
          centimes={shown(figures.commission)}
          couleur={secondary}
          couleurUnite={tertiary}
          glisse={glisse('commission')}
          signe={MOINS}
          type={type.mono.sheetValue}
        />
      </View>
      <View accessible style={[styles.net, { backgroundColor: v2.sheet.elevated }]}>
        <Text style={[type.text.compactTitle, styles.libelle, { color: primary }]}>{t('bets.netGain')}</Text>
        <Figure
          centimes={shown(figures.net)}
          couleur={primary}
          couleurUnite={tertiary}
          glisse={glisse('net')}
          signe="+"
          type={type.mono.netGain}
        />
      </View>
      {motif ? (
        <Text
          accessibilityLiveRegion="polite"
          style={[type.text.label, styles.motif, { color: tertiary }]}
          testID="estimation-motif"
        >
          {motif}
        </Text>
      ) : null}
    </View>
  );
}

const rangee = { flexDirection: 'row', justifyContent: 'space-between', gap: 12 } as const;

const styles = StyleSheet.create({
  carte: { gap: 10, padding: 12, borderRadius: radiusV2.group, borderCurve: 'continuous' },
  rangee: { ...rangee, alignItems: 'baseline', paddingHorizontal: 4 },
  libelle: { flexShrink: 1 },
  motif: { paddingHorizontal: 4 },
  net: {
    ...rangee,
    alignItems: 'flex-end',
    padding: 12,
    borderRadius: radiusV2.inner,
    borderCurve: 'continuous',
  },
});
