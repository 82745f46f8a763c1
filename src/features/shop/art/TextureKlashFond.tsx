import { memo, useId } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Defs, Rect } from 'react-native-svg';
import { MotifTexture } from './MotifTexture';

interface Props {
  texture: string;
  couleur: string;
  opacite?: number;
}

/** A texture over the whole of its parent, which clips it. */
export const TextureKlashFond = memo(function TextureKlashFond({ texture, couleur, opacite = 0.07 }: Props) {
  const id = `trame-${texture}-${useId()}`.replaceAll(':', '');
  return (
    <Svg height="100%" style={styles.fond} width="100%">
      <Defs>
        <MotifTexture couleur={couleur} id={id} texture={texture} />
      </Defs>
      <Rect fill={`url(#${id})`} height="100%" opacity={opacite} width="100%" />
    </Svg>
  );
});

const styles = StyleSheet.create({ fond: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
