/*
 * Draws an outline as a square SVG, with `size` spanning the whole view box.
 */
import Svg, { Path } from 'react-native-svg';
import { type OutlineProps, VIEW_BOX } from './outlineProps';

export const Outline = ({ size, style, ...path }: OutlineProps) => (
  <Svg height={size} style={style} viewBox={VIEW_BOX} width={size}>
    <Path {...path} />
  </Svg>
);
