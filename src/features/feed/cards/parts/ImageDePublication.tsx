import { useTranslation } from 'react-i18next';
import { ImageJointePublication } from '#/features/feed/cards/images/ImageJointePublication';
import type { Post } from '#/features/feed/post';

/** The picture that a post's author attached, if there is one. */
export function ImageDePublication({ post: { author, imageUrl, imageWidth, imageHeight } }: { post: Post }) {
  const { t } = useTranslation();
  if (!imageUrl) return null;
  return (
    <ImageJointePublication
      imageHeight={imageHeight}
      imageUrl={imageUrl}
      imageWidth={imageWidth}
      libelleImage={t('refonte.fil.imageDe', { nom: author.username })}
      testID="publication-image"
    />
  );
}
