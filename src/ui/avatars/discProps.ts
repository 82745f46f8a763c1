import type { ViewProps } from 'react-native';

/** Lengths are hundredths of the disc's side. */
export const RINGS = { first: 8, step: 7, width: 1.2, opacity: 0.14 };

export interface DiscProps extends ViewProps {
  gradient: string;
  /** White rings over the gradient: their centre in hundredths, and the disc's side in points. */
  rings: { cx: number; cy: number; side: number } | null;
}
