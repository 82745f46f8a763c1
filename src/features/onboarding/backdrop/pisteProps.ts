import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface PisteProps {
  /** Points after which the same picture comes again; 0 until it has been measured. */
  periode: number;
  /** Of one turn, in milliseconds. */
  duree: number;
  descend: boolean;
  anime: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}
