import { useState } from 'react';
import { type LayoutChangeEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { TOURS_AVANT_LE_REPOS, useHorlogeNative, VueAuPiloteNatif } from '#/design/motion/clocks';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { MOUVEMENT_V2 } from '#/design/tokens/layout';
import { periode, rayures, trait } from './rayures';

interface Props {
  couleur?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  immobile?: boolean;
}

const UN_PAS = { inputRange: [0, 1], outputRange: [0, -periode] };

/** Stripes that slide by: something is waiting here. */
export function Hachures({ couleur, style, testID, immobile = false }: Props) {
  const { texteTertiaire } = useRefonteV2();
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  const clock = useHorlogeNative(MOUVEMENT_V2.hachures.periode, {
    pret: !immobile && width > 0 && height > 0,
    tours: TOURS_AVANT_LE_REPOS,
  });
  const drawn = width + 2 * periode;

  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.width !== width || layout.height !== height) setSize({ width: layout.width, height: layout.height });
  };

  return (
    <View aria-hidden onLayout={measure} style={[styles.box, style]} testID={testID}>
      {width > 0 ? (
        <VueAuPiloteNatif
          style={[
            styles.drawing,
            { width: drawn },
            clock && { transform: [{ translateX: clock.interpolate(UN_PAS) }] },
          ]}
        >
          <Svg height={height} width={drawn}>
            <Path d={rayures(width, height)} stroke={couleur ?? texteTertiaire} strokeWidth={trait * Math.SQRT2} />
          </Svg>
        </VueAuPiloteNatif>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  drawing: { position: 'absolute', top: 0, bottom: 0, left: 0 },
});
