import { StyleSheet, View } from 'react-native';
import { wasteRun } from '#/ui/touch/tapRun';
import { useGardeDePage } from './useGardeDePage';

interface GardeDArriveeProps {
  /** What lies under it. It covers each new page until that has been seen for a moment. */
  page: string | undefined;
  /** Whether it is still sliding in. */
  monte?: (() => boolean) | undefined;
  /** The page is on its way out. */
  partante?: boolean | undefined;
}

/** Lies over a page that comes or goes: its buttons may stand under a finger on its way down, and some cost ZUV. */
export function GardeDArrivee({ page, monte, partante = false }: GardeDArriveeProps) {
  const arrive = useGardeDePage(partante ? undefined : page, monte);
  if (!arrive && !partante) return null;
  return <View onTouchStart={arrive ? wasteRun : undefined} style={StyleSheet.absoluteFill} testID="garde-d-arrivee" />;
}
