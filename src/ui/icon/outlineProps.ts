import type { ColorValue, StyleProp, ViewStyle } from 'react-native';

export const VIEW_BOX = '0 0 256 256';

export interface OutlineProps {
  d: string;
  size: number;
  fill: ColorValue;
  stroke?: ColorValue;
  strokeWidth?: number;
  style?: StyleProp<ViewStyle>;
}
