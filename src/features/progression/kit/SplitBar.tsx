import type { StyleProp, ViewStyle } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { BarreRepartition } from '#/ui/bars/BarreRepartition';

interface SplitBarProps {
  /** What is done, from 0 to 1. */
  part: number;
  green?: boolean;
  immobile?: boolean;
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
}

/** Solid for what is done, hatched for what is left. */
export function SplitBar({ part, green = false, ...bar }: SplitBarProps) {
  const { vert } = useRefonteV2();
  const segments = [
    { part, etat: 'pris' },
    { part: 1 - part, etat: 'attente' },
  ] as const;
  return <BarreRepartition {...bar} couleurPris={green ? vert : undefined} segments={segments} />;
}
