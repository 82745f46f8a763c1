import * as Device from 'expo-haptics';
import { Platform, Vibration } from 'react-native';
import type { Haptics } from './types';

export type { Haptics } from './types';

const strengths = {
  light: Device.ImpactFeedbackStyle.Light,
  medium: Device.ImpactFeedbackStyle.Medium,
  heavy: Device.ImpactFeedbackStyle.Heavy,
  soft: Device.ImpactFeedbackStyle.Soft,
  rigid: Device.ImpactFeedbackStyle.Rigid,
};
const kinds = {
  success: Device.NotificationFeedbackType.Success,
  warning: Device.NotificationFeedbackType.Warning,
  error: Device.NotificationFeedbackType.Error,
};

export const haptics: Haptics = {
  impact: (strength) => Device.impactAsync(strengths[strength]),
  notification: (kind) => Device.notificationAsync(kinds[kind]),
  selection: () => Device.selectionAsync(),
  clockTick: () =>
    Platform.OS === 'android'
      ? Device.performAndroidHapticsAsync(Device.AndroidHaptics.Clock_Tick)
      : Device.selectionAsync(),
  pattern: (steps, repeat = false) => Vibration.vibrate([...steps], repeat),
  cancelPattern: () => Vibration.cancel(),
};
