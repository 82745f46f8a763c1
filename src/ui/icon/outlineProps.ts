/*
 * The square grid that outlines are drawn on, and the props that both versions of `Outline` take.
 */
import type { ColorValue, StyleProp, ViewStyle } from 'react-native';

export const SIDE = 256;
export const VIEW_BOX = `0 0 ${SIDE} ${SIDE}`;

export interface OutlineProps {
  d: string;
  size: number;
  fill: ColorValue;
  stroke?: ColorValue;
  /**
   * In units of the view box: 3 at a size of 24 is about 0.28 on screen.
   */
  strokeWidth?: number;
  style?: StyleProp<ViewStyle>;
}
