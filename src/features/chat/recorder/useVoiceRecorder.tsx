import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useState } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { useStore } from '#/core/createStore';
import { motion } from '#/design/motion/motion';
import { SILENCE_DB } from './levels';
import { createVoiceRecorder, STATUS_EVERY_MS, type VoiceRecorder } from './voiceRecorder';

export type { VoiceRecording } from './voiceRecorder';

interface Options {
  /** Seconds. */
  maxDuration?: number | undefined;
  /** The recording has ended without a press: `stopRecording` still gives its file. */
  onMaxDuration?: ((seconds: number) => void) | undefined;
}

const GLIDE = { duration: STATUS_EVERY_MS, easing: motion.easing.linear };

/** Follows the device for as long as it records, and ends that once another screen lies over this one. */
function VoiceRecorderController({ voice, maxDuration = 120, onMaxDuration }: Options & { voice: VoiceRecorder }) {
  const screen = use(NavigationContext);
  const tell = useEffectEvent((endedAfter: number | null) => {
    if (endedAfter !== null) onMaxDuration?.(endedAfter);
  });
  const poll = useEffectEvent(() => tell(voice.poll(maxDuration)));
  useEffect(() => {
    const timer = setInterval(poll, STATUS_EVERY_MS);
    return () => clearInterval(timer);
  }, []);
  useEffect(() => {
    const end = () => tell(voice.end());
    if (screen?.isFocused() === false) end();
    return screen?.addListener('blur', end);
  }, [screen, voice]);
  return null;
}

/** A recorder for a screen, which mounts `controller`. Only whole seconds draw it again: the level is a shared value. */
export function useVoiceRecorder(options: Options = {}) {
  const metering = useSharedValue(SILENCE_DB);
  const [voice] = useState(() =>
    createVoiceRecorder((level) => metering.set(level === SILENCE_DB ? level : withTiming(level, GLIDE))),
  );
  const { isRecording, duration } = useStore(voice.state);
  // The microphone doesn't outlive its screen.
  useEffect(() => () => void voice.cancel(), [voice]);
  return {
    isRecording,
    duration,
    metering,
    startRecording: voice.start,
    stopRecording: voice.stop,
    cancelRecording: voice.cancel,
    controller: isRecording ? <VoiceRecorderController {...options} voice={voice} /> : null,
  };
}
