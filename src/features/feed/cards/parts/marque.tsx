import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { Icon } from '#/ui/icon/Icon';
import { BrandMark } from '#/ui/legacy/BrandMark';
import { AVATAR_PUBLICATION_V2, PLACE_DE_L_AVATAR } from './EnTetePublicationV2';

/** In the place of an avatar, where the app itself is the author. */
export function TuileZebrolan() {
  const { sombre } = useRefonteV2();
  return <BrandMark size={AVATAR_PUBLICATION_V2} style={PLACE_DE_L_AVATAR} surSombre={sombre} />;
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
