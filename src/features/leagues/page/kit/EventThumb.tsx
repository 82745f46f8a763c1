import { StyleSheet, View } from 'react-native';
import { cloudinaryPresets } from '#/design/images/cdn';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { RAYONS_V2 } from '#/design/tokens/layout';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { SANS_FLOU } from '#/ui/images/sansFlou';

const SIDE = 44;

/** An empty square where the event has no picture. */
export function EventThumb({ imageUrl }: { imageUrl: string | null | undefined }) {
  const box = [styles.thumb, { backgroundColor: useRefonteV2().piste }];
  if (!imageUrl) return <View style={box} />;
  const uri = cloudinaryPresets.eventBubble(imageUrl) ?? imageUrl;
  return <OptimizedImage blurhash={SANS_FLOU} decodeWidth={SIDE} style={box} uri={uri} />;
}

const styles = StyleSheet.create({
  thumb: { width: SIDE, height: SIDE, borderRadius: RAYONS_V2.bulle, alignSelf: 'flex-start' },
});
