import { StyleSheet, View } from 'react-native';
import { SUR_IMAGE_V2 } from '#/design/tokens/surfaceColors';
import { useTexteTresGrand } from '#/ui/text/textScale';

/** Very large text also stands on the middle of a cover, which the veils leave clear. */
export const LargeTextWash = () => (useTexteTresGrand() ? <View style={styles.wash} /> : null);

const styles = StyleSheet.create({
  wash: { ...StyleSheet.absoluteFill, backgroundColor: SUR_IMAGE_V2.boutonRondDense, pointerEvents: 'none' },
});
