import { memo } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { barLook } from './levels';

interface WaveformBarProps {
  /** In decibels. */
  metering: SharedValue<number>;
  /** Added to its height. */
  phaseOffset: number;
  color: string;
}

export const WaveformBar = memo(function WaveformBar({ metering, phaseOffset, color }: WaveformBarProps) {
  const look = useAnimatedStyle(() => barLook(metering.get(), phaseOffset));
  return <Animated.View style={[styles.bar, { backgroundColor: color }, look]} />;
});

const styles = StyleSheet.create({ bar: { width: 2.5, borderRadius: 2 } });
