import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { formatDuration } from '#/core/format/durations';
import { MARQUE_ACTION_VERTE } from '#/design/color/designAudits';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { useTheme } from '#/design/theme/useTheme';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { filet } from '#/design/tokens/surfaceStyles';
import { useConversationV2 } from '#/features/chat/bubbles/ConversationV2';
import { usePulse } from '#/features/chat/composer/usePulse';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import { METER_HEIGHT, PHASE_OFFSETS } from './levels';
import { WaveformBar } from './WaveformBar';

interface VoiceRecordingOverlayProps {
  isRecording: boolean;
  /** The microphone is closed: what was said waits to be sent. */
  isKept?: boolean | undefined;
  /** Whole seconds. */
  duration: number;
  metering: SharedValue<number>;
  onCancel: () => void;
  onSend: () => void;
}

function useLook() {
  const p = useRefonteV2();
  const { colors, paletteV2 } = useTheme();
  if (useConversationV2()) {
    return {
      testID: 'vocal-en-cours',
      frame: [styles.frame, { backgroundColor: p.page }, filet(p.filet, 'haut')],
      row: null,
      meter: null,
      alert: p.texte,
      bars: [p.texte, p.texte, p.texte],
      send: { backgroundColor: p.vert },
      onSend: p.surVert,
    };
  }
  return {
    testID: undefined,
    frame: [earlier.frame, { backgroundColor: colors.brand.dark }],
    row: [earlier.row, { backgroundColor: colors.brand.surface }],
    meter: earlier.meter,
    alert: colors.status.error,
    bars: [colors.brand.elevated, colors.text.tertiary, colors.brand.accent],
    send: [earlier.send, { backgroundColor: colors.role.accentFill }],
    onSend: paletteV2.accent.onFill,
  };
}

/** Which third of the meter a bar stands in. */
const thirdOf = (bar: number) => Math.max(0, Math.ceil(bar / 5) - 1);

/** In place of the composer while a voice message is recorded. */
export const VoiceRecordingOverlay = memo(function VoiceRecordingOverlay(props: VoiceRecordingOverlayProps) {
  const { isRecording, isKept = false, duration, metering, onCancel, onSend } = props;
  const { t } = useTranslation();
  const p = useRefonteV2();
  const look = useLook();
  const blink = usePulse({ from: 1, to: 0.3, duration: 600, running: isRecording && !isKept });
  const dot = useAnimatedStyle(() => ({ opacity: blink.get() }));
  return (
    <View style={look.frame} testID={look.testID}>
      <View style={[styles.row, look.row]}>
        <Animated.View style={[styles.dot, { backgroundColor: look.alert }, dot]} />
        <TexteV2 style={styles.time} testID="vocal-duree" typo="corpsSerreGras">
          {formatDuration(duration)}
        </TexteV2>
        <View aria-hidden style={[styles.meter, look.meter]}>
          {PHASE_OFFSETS.map((offset, bar) => (
            <WaveformBar
              color={look.bars[thirdOf(bar)] ?? p.texte}
              key={offset}
              metering={metering}
              phaseOffset={offset}
            />
          ))}
        </View>
        <Touchable
          accessibilityLabel={t('chat.voiceCancel')}
          onPress={() => onCancel()}
          style={styles.cancel}
          testID="voice-cancel-button"
        >
          <TexteV2 couleur={look.alert} typo="corpsFort">
            {t('chat.voiceCancel')}
          </TexteV2>
        </Touchable>
        <Touchable
          accessibilityLabel={t('voiceMessage.send')}
          onPress={() => onSend()}
          style={[styles.send, look.send]}
          testID="voice-send-button"
        >
          <View nativeID={MARQUE_ACTION_VERTE}>
            <Icon color={look.onSend} name="send" size={20} />
          </View>
        </Touchable>
      </View>
      <TexteV2
        accessibilityLiveRegion="polite"
        align="center"
        couleur={p.texteTertiaire}
        style={styles.hint}
        typo="meta"
      >
        {t(isKept ? 'chat.voiceKept' : 'chat.voiceHint')}
      </TexteV2>
    </View>
  );
});

const { cible, marge } = MESURES_V2;

const styles = StyleSheet.create({
  frame: { paddingVertical: ESPACES_V2.ml, paddingHorizontal: marge },
  row: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml },
  dot: { width: 10, height: 10, borderRadius: RAYONS_V2.rond },
  time: { fontVariant: ['tabular-nums'] },
  meter: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    height: METER_HEIGHT,
    overflow: 'hidden',
  },
  cancel: { height: cible, justifyContent: 'center', paddingHorizontal: ESPACES_V2.m },
  send: { width: cible, height: cible, borderRadius: RAYONS_V2.rond, alignItems: 'center', justifyContent: 'center' },
  hint: { marginTop: ESPACES_V2.s },
});

const earlier = StyleSheet.create({
  frame: { paddingHorizontal: 12, paddingBottom: 14 },
  row: { height: 52, gap: 10, paddingHorizontal: 12, borderRadius: 18, borderCurve: 'continuous' },
  meter: { justifyContent: 'flex-start', gap: 2.5 },
  send: { width: 38, height: 38 },
});
