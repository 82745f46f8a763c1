import type { ViewStyle } from 'react-native';
import type { RefonteV2Colors } from '#/design/tokens/colorSets';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { contour } from '#/design/tokens/surfaceStyles';

/** The row that drops in at the top of the screen: an achievement, a notification. */
export const topCard = ({ carte, liserePourtour, sombre }: RefonteV2Colors): ViewStyle => ({
  ...contour(liserePourtour),
  flexDirection: 'row',
  alignItems: 'center',
  gap: ESPACES_V2.ml,
  padding: ESPACES_V2.ml,
  borderRadius: 16,
  borderCurve: 'continuous',
  backgroundColor: carte,
  boxShadow: `0 8px 24px rgba(0,0,0,${sombre ? 0.5 : 0.1})`,
  overflow: 'hidden',
});
