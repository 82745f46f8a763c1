/*
 * Shows a picture in a rendition suited to its box, with a blur while it loads. The address comes
 * from `uri` or `fallback`, is fitted to the largest known side, and then goes to
 * `useReessaiImage`, whose attempt serves as `key` and so mounts the picture afresh. Without an
 * address `ImageVide` draws a question mark in the same box.
 */
import type { ImageProps, ImageStyle } from 'expo-image';
import { memo, type ReactNode, use } from 'react';
import { type DimensionValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getOptimizedImageUrl } from '#/design/images/sizedRenditions';
import { useColors } from '#/design/theme/useTheme';
import { avecSquircle } from '#/design/tokens/squircle';
import { Text } from '#/ui/text/Text';
import { CapturablePicture } from './CapturablePicture';
import { FONDU_MS } from './fondu';
import { IsCaptured } from './IsCaptured';
import { Picture } from './Picture';
import { useFlouParDefaut } from './useFlouParDefaut';
import { useReessaiImage } from './useReessaiImage';

/**
 * Props not named here reach the picture last, so they can replace defaults such as `contentFit`
 * or `transition`. `onError` is taken out and handed to the retry hook, so a caller's handler
 * doesn't displace the one that retries.
 */
interface OptimizedImageProps extends Omit<ImageProps, 'source' | 'style' | 'placeholder'> {
  uri?: string | null;
  /** Another address, for when there is no `uri`. */
  fallback?: string;
  /** Width and height at once. */
  size?: number;
  width?: DimensionValue;
  height?: DimensionValue;
  /**
   * Left out, a picture has square corners, but the question mark stands in a circle when `size`
   * is given: a `size` of 40 makes a radius of 20.
   */
  borderRadius?: number;
  /**
   * Left out, the default blur is shown.
   */
  blurhash?: string;
  style?: StyleProp<ImageStyle>;
  /** How large a picture to ask for where only `style` sets the box. */
  decodeWidth?: number;
  /** Keeps the picture on screen until the next one is there. */
  garderLAncienne?: boolean;
  /** Takes the place of a picture that can't be loaded. */
  siIntrouvable?: ReactNode;
}

const INCONNUE = '?';

/**
 * A percentage, `auto` or a missing side counts as 0, so it can't win over a known length.
 */
const numeric = (side: DimensionValue | undefined) => (typeof side === 'number' ? side : 0);

export const OptimizedImage = memo(function OptimizedImage({
  uri,
  fallback,
  size,
  width,
  height,
  borderRadius,
  blurhash,
  style,
  decodeWidth = 0,
  onError,
  garderLAncienne = false,
  siIntrouvable,
  ...rest
}: OptimizedImageProps) {
  const Photo = use(IsCaptured) ? CapturablePicture : Picture;
  const flou = useFlouParDefaut();
  const box = { width: size ?? width, height: size ?? height };
  // An empty `uri` gives way to `fallback` too.
  const asked = (typeof uri === 'string' && uri) || fallback;
  // A width of `100%`, a height of 180 and a `decodeWidth` of 360 ask for 360.
  const address = getOptimizedImageUrl(asked, Math.max(numeric(box.width), numeric(box.height), decodeWidth));
  const { essai, surErreur, abandonne } = useReessaiImage(address, onError);

  // Without a `siIntrouvable` the code goes on, and the picture stays mounted even after it was
  // given up. The check stands below the hooks, which must run on every render.
  if (abandonne && siIntrouvable) return siIntrouvable;
  if (!address) {
    const radius = borderRadius ?? (size ? size / 2 : 0);
    return <ImageVide box={{ ...box, borderRadius: radius }} style={style as StyleProp<ViewStyle>} />;
  }
  return (
    <Photo
      // Browsers need to be told that a picture says nothing of its own.
      accessibilityLabel=""
      cachePolicy="memory-disk"
      contentFit="cover"
      key={essai}
      onError={surErreur}
      placeholder={blurhash === undefined ? flou : { blurhash }}
      placeholderContentFit="cover"
      recyclingKey={garderLAncienne ? null : address}
      source={address}
      style={avecSquircle([{ ...box, borderRadius: borderRadius ?? 0 }, style])}
      transition={FONDU_MS}
      {...rest}
    />
  );
});

export default OptimizedImage;

/**
 * The sign follows the width: 60 gives a font of 24 on a line of 30. A width that is no number
 * counts as 40, which gives 16 on 20. Hidden from screen readers, as the question mark tells them
 * nothing.
 */
function ImageVide({ box, style }: { box: ViewStyle; style: StyleProp<ViewStyle> }) {
  const { brand, text } = useColors();
  const fontSize = 0.4 * (numeric(box.width) || 40);
  return (
    <View aria-hidden style={avecSquircle([styles.vide, box, { backgroundColor: brand.elevated }, style])}>
      <Text color={text.disabled} scalable={false} style={{ fontSize, lineHeight: fontSize * 1.25 }}>
        {INCONNUE}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ vide: { alignItems: 'center', justifyContent: 'center' } });
