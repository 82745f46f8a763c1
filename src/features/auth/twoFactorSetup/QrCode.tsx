import { useTranslation } from 'react-i18next';
import { Image, StyleSheet, View } from 'react-native';
import { RAYONS_V2 } from '#/design/tokens/layout';

const COTE = 164;
const BORD = 12;
const BLANC = '#FFFFFF';

/** The key as a picture: black on white in both themes, or no camera reads it. */
export function QrCode({ image }: { image: string }) {
  const { t } = useTranslation();
  return (
    <View style={styles.tuile}>
      <Image
        accessibilityLabel={t('twoFactor.qrCodeA11y')}
        accessibilityRole="image"
        source={{ uri: image }}
        style={styles.image}
        testID="2fa-qr"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  tuile: {
    alignSelf: 'center',
    padding: BORD,
    borderRadius: RAYONS_V2.puce,
    borderCurve: 'continuous',
    backgroundColor: BLANC,
  },
  image: { width: COTE, height: COTE },
});
