import { AccessibilityInfo } from 'react-native';
import type { Accessibility } from './types';

export type { Accessibility, SystemSetting } from './types';

const events = {
  reduceMotion: 'reduceMotionChanged',
  highTextContrast: 'highTextContrastChanged',
  screenReader: 'screenReaderChanged',
} as const;

export const accessibility: Accessibility = {
  read: (setting) => {
    if (setting === 'reduceMotion') return AccessibilityInfo.isReduceMotionEnabled();
    if (setting === 'screenReader') return AccessibilityInfo.isScreenReaderEnabled();
    return AccessibilityInfo.isHighTextContrastEnabled?.();
  },
  subscribe: (setting, listener) => {
    const subscription = AccessibilityInfo.addEventListener(events[setting], listener);
    return () => subscription.remove();
  },
  announce: (text) => AccessibilityInfo.announceForAccessibility(text),
};
