import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { avecSquircle } from '#/design/tokens/squircle';
import { OBSIDIENNE } from '#/design/tokens/surfaceColors';
import { Picture } from '#/ui/images/Picture';
import { LoadingDots } from '#/ui/legacy/LoadingDots';
import { touchActionOf, usePageGestures, type ViewerPage } from './usePageGestures';

export const PageImage = memo(function PageImage({
  uri,
  largeur,
  hauteur,
  glisse,
  onFermer,
  onZoom,
}: ViewerPage & { uri: string }) {
  const [isZoomed, setZoomed] = useState(false);
  const [isLoaded, setLoaded] = useState(false);
  const signalZoom = (zoomed: boolean) => {
    setZoomed(zoomed);
    onZoom(zoomed);
  };
  const { gesture, transform } = usePageGestures({ largeur, hauteur, glisse, onFermer, onZoom: signalZoom }, isZoomed);
  const endLoading = () => setLoaded(true);
  return (
    <GestureDetector gesture={gesture} touchAction={touchActionOf(isZoomed)}>
      <View collapsable={false} style={[styles.page, { width: largeur, height: hauteur }]} testID="visionneuse-page">
        <Animated.View style={[StyleSheet.absoluteFill, transform]} testID="visionneuse-image">
          <Picture
            accessibilityIgnoresInvertColors
            accessibilityLabel=""
            cachePolicy="memory-disk"
            // Decoded at the size of the screen, it would blur when zoomed.
            allowDownscaling={false}
            contentFit="contain"
            onError={endLoading}
            onLoad={endLoading}
            source={uri}
            style={avecSquircle(styles.picture)}
          />
        </Animated.View>
        {isLoaded ? null : (
          <View style={styles.loading}>
            <LoadingDots color={OBSIDIENNE.texte} />
          </View>
        )}
      </View>
    </GestureDetector>
  );
});

const styles = StyleSheet.create({
  page: { overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
  loading: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
});
