import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { LIGUE, SUR_IMAGE_V2 } from '#/design/tokens/surfaceColors';
import { initialesDeLigue } from '#/features/leagues/leagueRules';
import { BlasonV2 } from '#/features/shop/art/BlasonV2';
import { complementDeCible } from '#/ui/controls/cible';
import { Icon } from '#/ui/icon/Icon';
import { GradientFill } from '#/ui/images/GradientFill';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';

interface BanniereSectionProps {
  coverUrl: string | null | undefined;
  isUploadingCover?: boolean;
  emoji: string;
  nom: string;
  onPickCover: () => void;
  onRetirer?: (() => void) | undefined;
}

const REMOVE = 32;
const VEIL = [SUR_IMAGE_V2.degrade[0], SUR_IMAGE_V2.boutonRondDense];

export const BanniereSection = memo(function BanniereSection(props: BanniereSectionProps) {
  const { coverUrl, isUploadingCover = false, emoji, nom, onPickCover, onRetirer } = props;
  const { t } = useTranslation();
  const { width } = useWindowDimensions();
  const lines = useTexteTresGrand() ? 2 : 1;
  const label = t(coverUrl ? 'profile.changePhoto' : 'groups.coverAdd');
  return (
    <View style={styles.block}>
      <Touchable
        accessibilityLabel={label}
        onPress={() => onPickCover()}
        scale="subtle"
        style={styles.banner}
        testID="ligue-banniere"
      >
        {coverUrl ? (
          <OptimizedImage contentFit="cover" decodeWidth={width} style={StyleSheet.absoluteFill} uri={coverUrl} />
        ) : null}
        <GradientFill colors={VEIL} />
        <BlasonV2 glyphe={emoji || initialesDeLigue(nom)} initiales={!emoji} largeur={56} />
        <View style={styles.pill}>
          <Icon color={SUR_IMAGE_V2.texte} name="image-outline" size={15} />
          <TexteV2 couleur={SUR_IMAGE_V2.texte} numberOfLines={lines} style={styles.pillText} typo="metaFort">
            {label}
          </TexteV2>
        </View>
      </Touchable>
      {coverUrl && onRetirer ? (
        <Touchable
          accessibilityLabel={t('groups.coverRemove')}
          containerStyle={styles.corner}
          hitSlop={complementDeCible(REMOVE)}
          onPress={() => onRetirer()}
          style={styles.remove}
          testID="ligue-banniere-retirer"
        >
          <Icon color={SUR_IMAGE_V2.texte} name="close" size={16} />
        </Touchable>
      ) : null}
      {isUploadingCover ? (
        <View accessibilityLabel={t('common.loading')} accessibilityRole="progressbar" aria-busy style={styles.busy}>
          <ActivityIndicator aria-hidden color={SUR_IMAGE_V2.texte} size="small" />
        </View>
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  block: { marginHorizontal: MESURES_V2.marge },
  banner: {
    height: 150,
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    gap: ESPACES_V2.ml,
    padding: ESPACES_V2.ml,
    borderRadius: RAYONS_V2.groupe,
    borderCurve: 'continuous',
    overflow: 'hidden',
    backgroundColor: LIGUE.banniere,
  },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    gap: ESPACES_V2.s,
    minHeight: 34,
    paddingHorizontal: ESPACES_V2.ml,
    borderRadius: RAYONS_V2.rond,
    backgroundColor: SUR_IMAGE_V2.boutonRondDense,
  },
  pillText: { flexShrink: 1 },
  corner: { position: 'absolute', top: ESPACES_V2.ml, right: ESPACES_V2.ml },
  remove: {
    width: REMOVE,
    height: REMOVE,
    borderRadius: RAYONS_V2.rond,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: SUR_IMAGE_V2.boutonRondDense,
  },
  busy: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    borderRadius: RAYONS_V2.groupe,
    backgroundColor: SUR_IMAGE_V2.boutonRond,
  },
});
