import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatAmountCentimes } from '#/core/format/currency';
import { radiusV2 } from '#/design/palette/radiusV2';
import { useObsidienne } from '#/design/theme/useTheme';
import { Icon } from '#/ui/icon/Icon';
import { CustomSlider } from '#/ui/legacy/CustomSlider';
import { Text } from '#/ui/text/Text';
import { Touchable } from '#/ui/touch/Touchable';
import { gainMinimumPourCote } from './gainMinimum';
import { MODES_DE_POT } from './modesDePot';
import { clampToPoolOddsStep, POOL_ODDS_MAX, POOL_ODDS_MIN, POOL_ODDS_STEP, type PoolMode } from './poolOdds';

interface OptionsDePot {
  pool: PoolMode;
  /** In hundredths of odds. */
  minPoolOdds?: number;
}

interface AdvancedOptionsProps<P extends OptionsDePot> {
  preferences: P;
  onChange: (preferences: P) => void;
  /** The stake, in hundredths of a ZUV. */
  amountCentimes?: number;
}

const SEUIL = 120;

/** What becomes of one bet that nobody takes, folded away until it is asked for. */
export function AdvancedOptions<P extends OptionsDePot>({
  preferences,
  onChange,
  amountCentimes = 0,
}: AdvancedOptionsProps<P>) {
  const { t } = useTranslation();
  const { v2, type } = useObsidienne();
  const [ouvert, setOuvert] = useState(false);
  const mode = MODES_DE_POT.find((one) => one.mode === preferences.pool) ?? MODES_DE_POT[0];
  const option = t('cascade.poolOption');
  const choisi = t(mode?.libelle ?? 'cascade.poolAuto');
  return (
    <View>
      <Touchable
        accessibilityLabel={t('refonte.pari.optionA11y', { libelle: option, valeur: choisi })}
        accessibilityState={{ expanded: ouvert }}
        noScale
        onPress={() => setOuvert(!ouvert)}
        style={styles.entete}
      >
        <Text style={[type.text.label, styles.libelle, { color: v2.text.secondary }]}>{option}</Text>
        <Text style={[type.text.label, { color: v2.text.primary }]}>{choisi}</Text>
        <Icon color={v2.text.tertiary} name={ouvert ? 'chevron-down' : 'chevron-forward'} size={17} />
      </Touchable>
      {ouvert ? (
        <View style={[styles.corps, { backgroundColor: v2.field }]}>
          <Text style={[type.text.label, { color: v2.text.secondary }]}>{t('cascade.poolLabel')}</Text>
          <View accessibilityLabel={t('cascade.poolLabel')} accessibilityRole="radiogroup" style={styles.modes}>
            {MODES_DE_POT.map(({ mode: pool, libelle }) => {
              const estChoisi = pool === preferences.pool;
              return (
                <Touchable
                  accessibilityRole="radio"
                  accessibilityState={{ checked: estChoisi, selected: estChoisi }}
                  key={pool}
                  onPress={() => onChange({ ...preferences, pool })}
                  style={[styles.mode, { backgroundColor: estChoisi ? v2.accent.fill : v2.surfacePressed }]}
                >
                  <Text style={[type.text.label, { color: estChoisi ? v2.accent.onFill : v2.text.primary }]}>
                    {t(libelle)}
                  </Text>
                </Touchable>
              );
            })}
          </View>
          {preferences.pool === 'min_odds' ? (
            <GainMinimum
              mise={amountCentimes}
              onChange={(minPoolOdds) => onChange({ ...preferences, minPoolOdds })}
              seuil={preferences.minPoolOdds ?? SEUIL}
            />
          ) : null}
        </View>
      ) : null}
    </View>
  );
}

interface GainMinimumProps {
  seuil: number;
  mise: number;
  onChange: (seuil: number) => void;
}

function GainMinimum({ seuil, mise, onChange }: GainMinimumProps) {
  const { t } = useTranslation();
  const { v2, type } = useObsidienne();
  const gain = (cote: number) => `+${formatAmountCentimes(gainMinimumPourCote(cote, mise))}`;
  return (
    <View>
      <View style={styles.ligne}>
        <Text style={[type.text.label, { color: v2.text.secondary }]}>{t('cascade.minGainLabel')}</Text>
        <Text style={[type.text.label, { color: v2.text.primary }]}>
          {mise > 0 ? gain(seuil) : t('cascade.minGainNoStake')}
        </Text>
      </View>
      <CustomSlider
        accentColor={v2.accent.text}
        trackColor={v2.gauge.track}
        formatVocal={mise > 0 ? gain : undefined}
        libelleValeur={t('cascade.minGainLabel')}
        maximumValue={POOL_ODDS_MAX}
        minimumValue={POOL_ODDS_MIN}
        onValueChange={(next) => onChange(clampToPoolOddsStep(next))}
        step={POOL_ODDS_STEP}
        value={seuil}
      />
      {mise > 0 ? (
        <View style={styles.ligne}>
          {[POOL_ODDS_MIN, POOL_ODDS_MAX].map((bout) => (
            <Text key={bout} style={[type.text.label, { color: v2.text.tertiary }]}>
              {gain(bout)}
            </Text>
          ))}
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  entete: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 8 },
  libelle: { flex: 1 },
  corps: { gap: 12, padding: 12, borderRadius: radiusV2.group, borderCurve: 'continuous' },
  modes: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  mode: {
    minHeight: 40,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: radiusV2.control,
    borderCurve: 'continuous',
  },
  ligne: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
});
