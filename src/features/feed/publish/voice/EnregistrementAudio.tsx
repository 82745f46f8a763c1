import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { obsidienneDark } from '#/design/palette/obsidian';
import { radiusV2 } from '#/design/palette/radiusV2';
import { useColors } from '#/design/theme/useTheme';
import { spacing } from '#/design/tokens/spacing';
import { WaveformBar } from '#/features/chat/recorder/WaveformBar';
import { formatTime } from '#/features/feed/audio/playback';
import { Appui } from '#/features/feed/cards/parts/Appui';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { bannerInks, type VarianteAudio } from './voiceInks';

interface Props {
  /** Seconds. */
  duree: number;
  dureeMax: number;
  metering: SharedValue<number>;
  onAnnuler: () => void;
  onTerminer: () => void;
  variante?: VarianteAudio;
  testID?: string;
}

const BARS = Array.from({ length: 16 }, (_, place) => ({
  phaseOffset: Math.sin(0.8 * place) * 4,
  third: (Number(place > 5) + Number(place > 10)) as 0 | 1 | 2,
}));
const { accent } = obsidienneDark;

/** Shows that a voice note is being recorded. */
export function EnregistrementAudio({
  duree,
  dureeMax,
  metering,
  onAnnuler,
  onTerminer,
  variante = 'surface',
  testID = 'enregistrement',
}: Props) {
  const { t } = useTranslation();
  const inks = bannerInks(useColors(), variante);
  const blink = useSharedValue(1);
  useEffect(() => {
    blink.set(withRepeat(withTiming(0.3, { duration: 600 }), -1, true));
    return () => cancelAnimation(blink);
  }, [blink]);
  const blinking = useAnimatedStyle(() => ({ opacity: blink.get() }));
  return (
    <View testID={testID}>
      <View style={[styles.card, { backgroundColor: inks.card }]}>
        <Animated.View style={[styles.dot, { backgroundColor: inks.dot }, blinking]} />
        <TexteV2 couleur={inks.time} style={styles.time} typo="metaFort">
          {formatTime(duree)}
          <TexteV2 couleur={inks.quiet} typo="petit">{` / ${formatTime(dureeMax)}`}</TexteV2>
        </TexteV2>
        <View style={styles.bars}>
          {BARS.map(({ phaseOffset, third }) => (
            <WaveformBar color={inks.bars[third]} key={phaseOffset} metering={metering} phaseOffset={phaseOffset} />
          ))}
        </View>
        <Appui
          hitSlop={8}
          libelle={t('chat.voiceCancel')}
          onPress={onAnnuler}
          style={styles.cancel}
          testID={`${testID}-annuler`}
        >
          <TexteV2 couleur={inks.cancel} typo="metaFort">
            {t('chat.voiceCancel')}
          </TexteV2>
        </Appui>
        <Appui
          hitSlop={4}
          libelle={t('audio.finish')}
          onPress={onTerminer}
          opacite={0.8}
          style={styles.finish}
          testID={`${testID}-terminer`}
        >
          <Icon color={accent.onFill} name="checkmark" size={20} />
        </Appui>
      </View>
      <TexteV2 couleur={inks.quiet} style={styles.hint} typo="petit">
        {t('audio.recordingHint')}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: 56,
    paddingLeft: spacing.md,
    paddingRight: spacing.sm,
    borderRadius: radiusV2.group,
    borderCurve: 'continuous',
  },
  dot: { width: 9, height: 9, borderRadius: 4.5 },
  time: { fontVariant: ['tabular-nums'] },
  bars: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2.5,
    height: 26,
    overflow: 'hidden',
  },
  cancel: { minHeight: 32, justifyContent: 'center', marginRight: spacing.xs },
  finish: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: accent.fill,
  },
  hint: { marginTop: 9, textAlign: 'center' },
});
