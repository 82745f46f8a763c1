import { StyleSheet, View } from 'react-native';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { SUR_IMAGE_V2 } from '#/design/tokens/surfaceColors';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';

export const PiluleRefus = ({ message }: { message: string }) => (
  <View accessibilityLiveRegion="polite" style={styles.pill} testID="scanner-refus">
    <Icon color={SUR_IMAGE_V2.texte} name="alert-circle" size={16} />
    <TexteV2 couleur={SUR_IMAGE_V2.texte} style={styles.words} typo="meta">
      {message}
    </TexteV2>
  </View>
);

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.s,
    paddingVertical: ESPACES_V2.m,
    paddingHorizontal: ESPACES_V2.ml,
    // Round on one or two lines, and clear of the words on more.
    borderRadius: 26,
    backgroundColor: SUR_IMAGE_V2.boutonRondDense,
  },
  words: { flexShrink: 1 },
});
