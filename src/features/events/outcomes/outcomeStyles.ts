import type { ViewStyle } from 'react-native';
import type { RefonteColors } from '#/design/tokens/colorSets';
import { contour } from '#/design/tokens/colors';
import { ESPACES, RAYONS } from '#/design/tokens/layout';

/** Every state draws its border, so that no control grows or shrinks with it. */
export const issueAuRepos = ({ sombre, contour: trait, secondaire }: RefonteColors, fondSombre: string): ViewStyle =>
  sombre ? { backgroundColor: fondSombre, ...contour(trait) } : { backgroundColor: secondaire, ...contour(secondaire) };

export const styleIssueChoisie = ({ selection }: RefonteColors): ViewStyle => ({
  backgroundColor: selection,
  ...contour('transparent'),
});

export const barre: ViewStyle = {
  flexDirection: 'row',
  alignItems: 'center',
  gap: ESPACES.m,
  paddingHorizontal: ESPACES.ml,
  borderRadius: RAYONS.controle,
  borderCurve: 'continuous',
};
