import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { Icon } from '#/ui/icon/Icon';
import { BrandMark } from '#/ui/legacy/BrandMark';
import { AVATAR_PUBLICATION_V2, PLACE_DE_L_AVATAR } from './EnTetePublicationV2';

/** In the place of an avatar, where the app itself is the author. */
export function TuileZebrolan() {
  const { carte, sombre } = useRefonteV2();
  return (
    <View style={[PLACE_DE_L_AVATAR, styles.tile, { backgroundColor: carte }]}>
      <BrandMark size={24} surSombre={sombre} />
    </View>
  );
}

/** The filled seal has its check cut out of it. */
export function BadgeCertifie() {
  const { t } = useTranslation();
  const { texte } = useRefonteV2();
  return (
    <View
      accessibilityLabel={t('refonteV2.fil.compteCertifie')}
      accessibilityRole="image"
      accessible
      testID="badge-certifie"
    >
      <Icon color={texte} name="seal" size={17} weight="fill" />
    </View>
  );
}

const styles = StyleSheet.create({
  tile: {
    width: AVATAR_PUBLICATION_V2,
    height: AVATAR_PUBLICATION_V2,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: AVATAR_PUBLICATION_V2 / 2,
  },
});
