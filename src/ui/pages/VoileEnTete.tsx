import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useIsDark } from '#/design/theme/useTheme';
import { couleursDuVoile, POSITIONS_VOILE } from './grandTitreGeometry';

interface VoileEnTeteProps {
  /** As #RRGGBB. Any other colour fills the veil evenly. */
  fond: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Hides what scrolls under a header, and lets it go softly below. */
export const VoileEnTete = memo(function VoileEnTete({ fond, style, testID }: VoileEnTeteProps) {
  const sombre = useIsDark();
  return (
    <LinearGradient
      colors={couleursDuVoile(fond, sombre)}
      locations={POSITIONS_VOILE}
      style={[styles.voile, style]}
      testID={testID}
    />
  );
});

const styles = StyleSheet.create({ voile: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
