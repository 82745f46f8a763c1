import { Image } from 'expo-image';
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { MovingLayerProps, StillLayerProps } from './layerProps';

/** The first frame of a visual, over the whole of its parent. */
export const StillLayer = ({ uri, fit = 'contain', onLoad, onError }: StillLayerProps) => (
  <Image
    autoplay={false}
    cachePolicy="memory-disk"
    contentFit={fit}
    onError={onError}
    onLoad={onLoad}
    recyclingKey={uri}
    source={uri}
    style={StyleSheet.absoluteFill}
  />
);

/** The visual, animated from its first frame on. */
export function MovingLayer({ uri, held, onLoad }: MovingLayerProps) {
  const image = useRef<Image>(null);
  useEffect(() => {
    const { current } = image;
    (held ? current?.stopAnimating() : current?.startAnimating())?.catch(() => {});
  }, [held]);
  return (
    <Image
      autoplay={!held}
      // From memory it would be the still layer's own drawing, at whichever frame that has reached.
      cachePolicy="disk"
      contentFit="contain"
      onLoad={onLoad}
      ref={image}
      source={uri}
      style={StyleSheet.absoluteFill}
    />
  );
}
