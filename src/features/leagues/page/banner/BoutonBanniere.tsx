import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatBadgeCount } from '#/core/format/amounts';
import { ESPACES_V2, HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { OBSIDIENNE, SUR_IMAGE_V2 } from '#/design/tokens/surfaceColors';
import { joinParts } from '#/features/leagues/page/kit/wordings';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import { ON_IMAGE_BUTTON } from './bannerMeasures';

interface Props {
  icone: string;
  libelle: string;
  /** Unread messages. */
  badge?: number | undefined;
  onPress: () => void;
  /** One under the other. */
  empile?: boolean;
  testID: string;
}

export function BoutonBanniere({ icone, libelle, badge = 0, onPress, empile = false, testID }: Props) {
  const { t } = useTranslation();
  const unread = badge !== 0 && t('refonte.etatsSocial.nonLusA11y', { count: badge });
  return (
    <Touchable
      accessibilityLabel={joinParts(', ', libelle, unread)}
      containerStyle={!empile && styles.share}
      onPress={() => onPress()}
      style={styles.button}
      testID={testID}
    >
      <Icon color={SUR_IMAGE_V2.texte} name={icone} size={18} />
      <TexteV2 couleur={SUR_IMAGE_V2.texte} numberOfLines={empile ? 2 : 1} style={styles.label} typo="bouton">
        {libelle}
      </TexteV2>
      {unread ? (
        <View style={styles.badge}>
          <TexteV2 couleur={OBSIDIENNE.surTexte} scalable={false} typo="petitGras">
            {formatBadgeCount(badge)}
          </TexteV2>
        </View>
      ) : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  // The longer words and their badge get the larger part.
  share: { flexGrow: 1, flexShrink: 1 },
  button: {
    ...ON_IMAGE_BUTTON,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: ESPACES_V2.s,
    minHeight: HAUTEURS_V2.boutonGrand,
    paddingHorizontal: ESPACES_V2.m,
    borderRadius: RAYONS_V2.boutonGrand,
    borderCurve: 'continuous',
  },
  label: { flexShrink: 1 },
  badge: {
    height: 20,
    minWidth: 20,
    paddingHorizontal: ESPACES_V2.s,
    borderRadius: RAYONS_V2.rond,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: SUR_IMAGE_V2.texte,
  },
});
