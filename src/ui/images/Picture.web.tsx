import { Image, type ImageProps } from 'expo-image';
import { type SyntheticEvent, useLayoutEffect, useRef } from 'react';
import { type ImageStyle, StyleSheet } from 'react-native';
import { unstable_createElement as element } from 'react-native-web';

const NOTHING = 'url(data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw==)';

const placeholderOf = ({ placeholder }: ImageProps) => (placeholder ?? {}) as { uri?: string; blurhash?: string };

/**
 * Until its picture is there, an element shows its ground and `standIn`: not the picture of the row that it served
 * before, nor the browser's sign for one that failed.
 */
function setWaiting({ style }: HTMLImageElement, waits: boolean, standIn?: string) {
  style.content = waits ? NOTHING : '';
  style.backgroundImage = waits && standIn ? `url(${JSON.stringify(standIn)})` : '';
}

const Img = (props: Record<string, unknown>) => element('img', props);

function PlainPicture(props: ImageProps & { source: string }) {
  const { source, style, contentFit, recyclingKey, accessibilityLabel, testID, onLoad, onError, onLoadEnd } = props;
  const img = useRef<HTMLImageElement>(null);
  const standIn = placeholderOf(props).uri;
  // biome-ignore lint/correctness/useExhaustiveDependencies: another key is another picture.
  useLayoutEffect(() => {
    if (img.current) setWaiting(img.current, !(img.current.complete && img.current.naturalWidth), standIn);
  }, [recyclingKey, standIn]);

  const loaded = ({ currentTarget }: SyntheticEvent<HTMLImageElement>) => {
    setWaiting(currentTarget, false);
    const { naturalWidth: width, naturalHeight: height } = currentTarget;
    onLoad?.({ cacheType: 'none', source: { url: source, width, height, mediaType: null } });
    onLoadEnd?.();
  };
  const fail = ({ currentTarget }: SyntheticEvent<HTMLImageElement>) => {
    setWaiting(currentTarget, true, standIn);
    onError?.({ error: 'The picture could not be loaded.' });
    onLoadEnd?.();
  };
  // Unlike a view, a picture doesn't stretch between the edges that it is tied to.
  const { position, width, height } = StyleSheet.flatten(style) ?? {};
  const filling = position === 'absolute' && { width: width ?? '100%', height: height ?? '100%' };
  return (
    <Img
      alt={accessibilityLabel ?? ''}
      decoding="async"
      draggable={false}
      onError={fail}
      onLoad={loaded}
      ref={img}
      src={source}
      style={[styles.picture, contentFit !== 'cover' && { objectFit: contentFit }, style, filling]}
      testID={testID}
    />
  );
}

/** One element, where the library draws three and measures them. What only the library can do is left to it. */
export function Picture(props: ImageProps) {
  const { source, transition, tintColor, blurRadius, contentPosition } = props;
  const special = transition || tintColor || blurRadius || contentPosition || placeholderOf(props).blurhash;
  return special || typeof source !== 'string' ? <Image {...props} /> : <PlainPicture {...props} source={source} />;
}

const styles = StyleSheet.create({
  // As a view: laid out without regard to what it holds, and drawn in its turn.
  picture: {
    position: 'relative',
    contain: 'size',
    flexShrink: 0,
    minWidth: 0,
    minHeight: 0,
    boxSizing: 'border-box',
    borderStyle: 'solid',
    borderWidth: 0,
    objectFit: 'cover',
    backgroundSize: 'cover',
    pointerEvents: 'none',
  } as ImageStyle,
});
