import type { ReactNode } from 'react';
import { KeyboardStickyView } from 'react-native-keyboard-controller';

export interface SurLeClavierProps {
  /** How far what it holds reaches under the top of the keyboard. */
  enfoncement: number;
  children: ReactNode;
}

export const SurLeClavier = ({ enfoncement, children }: SurLeClavierProps) => (
  <KeyboardStickyView offset={{ closed: 0, opened: enfoncement }}>{children}</KeyboardStickyView>
);
