import type { ViewProps } from 'react-native';

export const RINGS_BOX = '0 0 100 100';
export const RINGS_OPACITY = 0.14;
export const RINGS_WIDTH = 1.2;

export interface DiscProps extends ViewProps {
  gradient: string;
  /** The outline of the white rings over the gradient. */
  rings: string | null;
}
