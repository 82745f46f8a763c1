/*
 * Draws an event's picture over a coloured box, which is all that shows when there is no address.
 * The box carries the role and the label while the picture inside has an empty one, so a screen
 * reader meets one image at most.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { EventImageVariants } from '#/design/images/cdnVariants';
import { useColors } from '#/design/theme/useTheme';
import { avecSquircle } from '#/design/tokens/squircle';
import { FONDU_MS } from './fondu';
import { Picture } from './Picture';
import { useFlouParDefaut } from './useFlouParDefaut';

interface EventBannerProps {
  image?: Partial<EventImageVariants> | null;
  /** For an event whose picture has no variants. */
  imageUrl?: string | null;
  /**
   * The rendition to try first; after it come `card` and then `original`.
   */
  variant?: keyof EventImageVariants;
  /**
   * The picture is laid over the box absolutely and gives it no height, so the height has to come
   * from here or from the parent.
   */
  style?: StyleProp<ViewStyle>;
  /** Without one, screen readers pass the banner over. */
  accessibilityLabel?: string;
}

export const EventBanner = memo(function EventBanner({
  image,
  imageUrl,
  variant = 'card',
  style,
  accessibilityLabel,
}: EventBannerProps) {
  const flou = useFlouParDefaut();
  const { brand } = useColors();
  // An empty address is passed over like a missing one. Once there is an `image`, `imageUrl` isn't
  // looked at, even when none of the three tries finds an address.
  const address = image ? image[variant] || image.card || image.original : imageUrl;
  return (
    <View
      accessibilityLabel={accessibilityLabel}
      accessible={Boolean(accessibilityLabel)}
      aria-hidden={!accessibilityLabel}
      role="img"
      style={avecSquircle([styles.banniere, { backgroundColor: brand.surface }, style])}
    >
      {address ? (
        <Picture
          accessibilityLabel=""
          cachePolicy="memory-disk"
          contentFit="cover"
          placeholder={image?.placeholder ? { uri: image.placeholder } : flou}
          placeholderContentFit="cover"
          recyclingKey={address}
          source={address}
          style={StyleSheet.absoluteFill}
          transition={FONDU_MS}
        />
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({ banniere: { overflow: 'hidden' } });
