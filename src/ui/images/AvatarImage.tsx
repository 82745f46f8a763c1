/*
 * Shows a member's photo in a circle, or their initial when there is no photo or loading it has
 * been given up. `useReessaiImage` supplies the attempt, which serves as `key`: a new one mounts
 * the picture afresh, so that it loads again. The context `IsCaptured` decides which component
 * draws the photo.
 */
import type { ImageStyle } from 'expo-image';
import { memo, use } from 'react';
import { useTranslation } from 'react-i18next';
import type { StyleProp, ViewStyle } from 'react-native';
import { getOptimizedAvatarUrl } from '#/design/images/cdnVariants';
import { AvatarFallback } from './AvatarFallback';
import { CapturablePicture } from './CapturablePicture';
import { IsCaptured } from './IsCaptured';
import { Picture } from './Picture';
import { useFlouParDefaut } from './useFlouParDefaut';
import { useReessaiImage } from './useReessaiImage';

interface AvatarImageProps {
  source?: string | null;
  /** A small picture to show while the photo loads. */
  placeholder?: string | null;
  /**
   * Goes before `placeholder`; with neither, the default blur is shown.
   */
  blurhash?: string | null;
  /**
   * Width and height at once, and the size asked of the image address. A photo of 48 gets a radius
   * of 24.
   */
  size: number;
  username?: string | null;
  style?: StyleProp<ImageStyle>;
  onLoadEnd?: () => void;
}

export const AvatarImage = memo(function AvatarImage({
  source,
  placeholder,
  blurhash,
  size,
  username,
  style,
  onLoadEnd,
}: AvatarImageProps) {
  const Photo = use(IsCaptured) ? CapturablePicture : Picture;
  const flou = useFlouParDefaut();
  const { t } = useTranslation();
  // Must stay above the early return, since hooks have to run in the same order on every render.
  // It follows `source`, not the resized address.
  const { essai, surErreur, abandonne } = useReessaiImage(source);
  const label = username ? t('common.avatarOf', { username }) : t('common.avatarUnknown');

  // An empty string counts as no photo.
  if (typeof source !== 'string' || !source || abandonne) {
    return (
      <AvatarFallback accessibilityLabel={label} name={username} size={size} style={style as StyleProp<ViewStyle>} />
    );
  }
  // The address as given serves when no resized one comes back.
  const address = getOptimizedAvatarUrl(source, size) || source;
  const small = placeholder ? { uri: placeholder } : flou;
  return (
    <Photo
      accessibilityLabel={label}
      cachePolicy="memory-disk"
      contentFit="cover"
      key={essai}
      onError={surErreur}
      onLoadEnd={onLoadEnd}
      placeholder={blurhash ? { blurhash } : small}
      placeholderContentFit="cover"
      recyclingKey={address}
      source={address}
      style={[{ width: size, height: size, borderRadius: size / 2 }, style]}
      transition={0}
    />
  );
});
