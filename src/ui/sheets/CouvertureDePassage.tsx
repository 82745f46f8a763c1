import { StyleSheet, View } from 'react-native';
import { useGardeDePage } from './useGardeDePage';

interface CouvertureDePassageProps {
  /** What the window shows: it is covered for a moment each time that changes. */
  page?: string | undefined;
  /** The window slides out. */
  partante?: boolean | undefined;
}

/**
 * Lies over a window that comes, turns a page or goes: its buttons pass under the finger, and the second half of a double
 * tap must press none of them, nor the backdrop.
 */
export function CouvertureDePassage({ page, partante = false }: CouvertureDePassageProps) {
  const arrive = useGardeDePage(page);
  return arrive || partante ? <View style={StyleSheet.absoluteFill} testID="fenetre-couverte" /> : null;
}
