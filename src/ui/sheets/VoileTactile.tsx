import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Pressable } from '#/ui/touch/Pressable';

interface VoileTactileProps {
  /** Without it the backdrop ignores taps. */
  onPress?: (() => void) | undefined;
  style?: StyleProp<ViewStyle>;
  testID?: string | undefined;
}

/** What lies behind a sheet or a dialog. A finger knows what it is for; screen readers and keyboards have other ways out. */
export function VoileTactile({ onPress, style, testID }: VoileTactileProps) {
  return (
    <Pressable
      accessible={false}
      aria-hidden
      disabled={!onPress}
      importantForAccessibility="no-hide-descendants"
      onPress={onPress}
      style={[StyleSheet.absoluteFill, style]}
      tabIndex={-1}
      testID={testID}
    />
  );
}
