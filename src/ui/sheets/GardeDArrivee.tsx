import { StyleSheet, View } from 'react-native';
import { useGardeDePage } from './useGardeDePage';

/**
 * Lies for a moment over buttons that have just appeared, each time under another `page`: the second half of a double
 * tap on what stood there before ends here.
 */
export const GardeDArrivee = ({ page }: { page: string | undefined }) =>
  useGardeDePage(page) ? <View style={StyleSheet.absoluteFill} testID="garde-d-arrivee" /> : null;
