import { StyleSheet, View } from 'react-native';
import { DOUBLE_TAP_MS } from '#/core/doubleTap';
import { useGardeDePage } from './useGardeDePage';

/**
 * Lies for a moment over buttons that lead on from where one has just led on, each time under another `page`. The second
 * half of a double tap ends here, a slow one too: such a button may cost ZUV.
 */
export const GardeDArrivee = ({ page }: { page: string | undefined }) =>
  useGardeDePage(page, DOUBLE_TAP_MS) ? <View style={StyleSheet.absoluteFill} testID="garde-d-arrivee" /> : null;
