import { memo } from 'react';
import { type DimensionValue, View } from 'react-native';
import { radiusV2 } from '#/design/palette/radiusV2';
import { useObsidienne } from '#/design/theme/useTheme';
import { TextureKlashFond } from './TextureKlashFond';

interface Props {
  texture: string;
  largeur?: DimensionValue;
  hauteur?: DimensionValue;
  rayon?: number;
}

/** A texture shown on its own. */
export const ApercuTexture = memo(function ApercuTexture({
  texture,
  largeur = '100%',
  hauteur = 104,
  rayon = radiusV2.inner,
}: Props) {
  const { v2 } = useObsidienne();
  return (
    <View
      style={{
        width: largeur,
        height: hauteur,
        borderRadius: rayon,
        borderCurve: 'continuous',
        overflow: 'hidden',
        backgroundColor: v2.surfaceElevated,
        pointerEvents: 'none',
      }}
    >
      <TextureKlashFond couleur={v2.text.primary} opacite={0.32} texture={texture} />
    </View>
  );
});
