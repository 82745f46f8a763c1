import { Image, type ImageStyle } from 'expo-image';

/** A still picture that says nothing of its own. */
export const VignetteDeCitation = ({ url, style, testID }: { url: string; style: ImageStyle; testID?: string }) => (
  <Image
    accessibilityLabel=""
    aria-hidden
    autoplay={false}
    cachePolicy="memory-disk"
    contentFit="cover"
    recyclingKey={url}
    source={url}
    style={style}
    testID={testID}
    transition={0}
  />
);
