import type { ImageProps } from 'expo-image';
import { Image, type ImageStyle, type StyleProp } from 'react-native';

/** For a card that leaves the app as a picture: what `Picture` loads, Android can draw on the screen alone. */
export function CapturablePicture({ source, style, onLoad, onError, testID, ...props }: ImageProps) {
  const url = String(source);
  return (
    <Image
      accessibilityLabel={props.accessibilityLabel}
      fadeDuration={0}
      onError={({ nativeEvent }) => onError?.({ error: String(nativeEvent.error) })}
      onLoad={({ nativeEvent: { source: loaded } }) =>
        onLoad?.({ cacheType: 'none', source: { ...loaded, url, mediaType: null } })
      }
      resizeMode="cover"
      source={{ uri: url }}
      style={style as StyleProp<ImageStyle>}
      testID={testID}
    />
  );
}
