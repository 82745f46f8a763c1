import { memo } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { cloudinaryPresets } from '#/design/images/cdn';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { SANS_FLOU } from '#/ui/images/sansFlou';
import { EnChargement } from '#/ui/skeletons/EnChargement';
import { Skeleton } from '#/ui/skeletons/Skeleton';
import { Touchable } from '#/ui/touch/Touchable';
import { ECART } from './gridGeometry';

interface Props {
  imageUrl: string;
  index: number;
  taille: number;
  style: ViewStyle | undefined;
  libelle: string;
  onPress: (index: number) => void;
}

export const Vignette = memo(function Vignette({ imageUrl, index, taille, style, libelle, onPress }: Props) {
  return (
    <Touchable
      accessibilityLabel={libelle}
      flat
      noScale
      onPress={() => onPress(index)}
      style={style}
      testID={`media-${index}`}
    >
      <OptimizedImage blurhash={SANS_FLOU} size={taille} uri={cloudinaryPresets.chatPhotoTile(imageUrl)} />
    </Touchable>
  );
});

const THREE = [0, 1, 2];

export function SqueletteGrille({ taille }: { taille: number }) {
  return (
    <EnChargement testID="medias-squelette">
      {THREE.map((row) => (
        <View key={row} style={styles.row}>
          {THREE.map((column) => (
            <Skeleton borderRadius={0} height={taille} key={column} width={taille} />
          ))}
        </View>
      ))}
    </EnChargement>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: ECART, marginBottom: ECART } });
