import { StyleSheet, View } from 'react-native';
import { useGardeDePage } from './useGardeDePage';

/** Platforms take two taps for one double tap until then. */
const PASSAGE_MS = 300;

/**
 * Lies over a window that slides in or out: its buttons pass under the finger, and the second half of a double tap must
 * press none of them, nor the backdrop.
 */
export function CouvertureDePassage({ partante }: { partante: boolean }) {
  const arrive = useGardeDePage(partante ? undefined : 'ouverte', PASSAGE_MS);
  return arrive || partante ? <View style={StyleSheet.absoluteFill} testID="fenetre-couverte" /> : null;
}
