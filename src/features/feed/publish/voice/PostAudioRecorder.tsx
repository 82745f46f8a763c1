import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import { obsidienneDark } from '#/design/palette/obsidian';
import { useColors } from '#/design/theme/useTheme';
import { spacing } from '#/design/tokens/spacing';
import { Appui } from '#/features/feed/cards/parts/Appui';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { EnregistrementAudio } from './EnregistrementAudio';
import { LecteurAudio } from './LecteurAudio';
import { RefaireOuSupprimer } from './RefaireOuSupprimer';
import { type EnregistrementProps, POST_AUDIO_MAX_DURATION, useEnregistrementPost } from './useEnregistrementPost';
import { white } from './voiceInks';

const ON_PHOTO = obsidienneDark.onPhoto.text;
const PULSE = { duration: 700, easing: motion.easing.standard };
const SETTLE = { duration: motion.duration.fast };

function Microphone({ isRecording, onPress, testID }: { isRecording: boolean; onPress?: () => void; testID: string }) {
  const { t } = useTranslation();
  const scale = useSharedValue(1);
  useEffect(() => {
    scale.set(isRecording ? withRepeat(withTiming(1.08, PULSE), -1, true) : withTiming(1, SETTLE));
    return () => cancelAnimation(scale);
  }, [isRecording, scale]);
  const pulse = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  return (
    <Animated.View style={pulse}>
      <Appui
        eteint={!onPress}
        libelle={t('feed.recordAudio')}
        onPress={onPress}
        opacite={0.85}
        style={[styles.disc, { backgroundColor: white(isRecording ? 0.3 : 0.18) }]}
        testID={testID}
      >
        <Icon color={ON_PHOTO} name="mic" size={32} />
      </Appui>
    </Animated.View>
  );
}

interface Props extends EnregistrementProps {
  /** A "composeur" has a microphone button of its own, and starts through `ref`. */
  variante?: 'composeur' | 'statut';
  testID?: string;
}

/** A voice note being recorded, or ready to be heard, redone or deleted. */
export function PostAudioRecorder({ variante = 'composeur', testID = 'vocal', ...props }: Props) {
  const { audio, disabled, onAudioCleared } = props;
  const { t } = useTranslation();
  const { text, status } = useColors();
  const { isRecording, duration, metering, controller, handleStart, handleFinish, handleCancel, handleRedo } =
    useEnregistrementPost(props);
  const look = variante === 'statut' ? 'photo' : 'surface';
  const inks = look === 'photo' ? { redo: ON_PHOTO, delete: ON_PHOTO } : { redo: text.secondary, delete: status.error };

  const content = isRecording ? (
    <EnregistrementAudio
      duree={duration}
      dureeMax={POST_AUDIO_MAX_DURATION}
      metering={metering}
      onAnnuler={handleCancel}
      onTerminer={handleFinish}
      testID={`${testID}-enregistrement`}
      variante={look}
    />
  ) : (
    audio && (
      <LecteurAudio
        actions={
          <RefaireOuSupprimer
            disabled={disabled}
            inks={inks}
            onDelete={onAudioCleared}
            onRedo={handleRedo}
            side={32}
            testID={testID}
          />
        }
        duree={audio.duration}
        testID={`${testID}-lecteur`}
        uri={audio.uri}
        variante={look}
        waveform={audio.waveform}
      />
    )
  );
  if (variante === 'composeur') {
    return (
      <>
        {controller}
        {content ? <View style={styles.inComposer}>{content}</View> : null}
      </>
    );
  }
  const atRest = audio ? t('status.create.audioReady') : t('audio.tapToRecord', { max: POST_AUDIO_MAX_DURATION });
  return (
    <View style={styles.column} testID={testID}>
      {controller}
      <Microphone
        isRecording={isRecording}
        onPress={content || disabled ? undefined : handleStart}
        testID={`${testID}-micro`}
      />
      <TexteV2 couleur={white(0.75)} style={styles.hint} typo="meta">
        {isRecording ? t('audio.recording') : atRest}
      </TexteV2>
      {content ? <View style={styles.inStatus}>{content}</View> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  inComposer: { marginTop: spacing.md },
  inStatus: { alignSelf: 'stretch', marginTop: spacing.sm },
  column: { alignSelf: 'stretch', alignItems: 'center', gap: spacing.base },
  disc: { width: 72, height: 72, borderRadius: 36, alignItems: 'center', justifyContent: 'center' },
  hint: { maxWidth: 280, textAlign: 'center' },
});
