import { type DimensionValue, type StyleProp, View, type ViewStyle } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { RAYONS_V2 } from '#/design/tokens/layout';

interface SqueletteV2Props {
  hauteur: number;
  largeur?: DimensionValue;
  rayon?: number;
  style?: StyleProp<ViewStyle>;
}

/** The place of what is still to come. */
export function SqueletteV2({ hauteur, largeur = '100%', rayon = RAYONS_V2.carteListe, style }: SqueletteV2Props) {
  const { secondaire } = useRefonteV2();
  return (
    <View
      aria-hidden
      style={[{ height: hauteur, width: largeur, borderRadius: rayon, backgroundColor: secondaire }, style]}
    />
  );
}
