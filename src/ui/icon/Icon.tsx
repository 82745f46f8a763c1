import type { ColorValue, StyleProp, ViewStyle } from 'react-native';
import { useColors } from '#/design/theme/useTheme';
import { BOLD } from './bold';
import { FILL } from './fill';
import { glyphNamed, type IconName } from './names';
import { Outline } from './Outline';
import { REGULAR } from './regular';

export type { IconName } from './names';

type IconWeight = 'regular' | 'fill' | 'bold';

interface Props {
  /** One of the app's names, or any text that the server gave: an unknown one draws a question mark. */
  name: IconName | (string & {});
  size?: number;
  color?: ColorValue;
  /** A chosen tab, a ticked or saved thing. */
  active?: boolean;
  weight?: IconWeight;
  /** Makes the lines heavier, in 256ths of the size. */
  epaisseurTrait?: number;
  style?: StyleProp<ViewStyle>;
}

// A table is read from the bundle when the first icon of its weight is drawn.
const OUTLINES = { regular: () => REGULAR, fill: () => FILL, bold: () => BOLD };

export function Icon({
  name,
  size = 24,
  color,
  active = false,
  weight = active ? 'fill' : 'regular',
  epaisseurTrait,
  style,
}: Props) {
  const { text } = useColors();
  const ink = color ?? text.main;
  const stroke = weight === 'fill' || !epaisseurTrait ? undefined : { stroke: ink, strokeWidth: epaisseurTrait };
  return <Outline d={OUTLINES[weight]()[glyphNamed(name)]} fill={ink} size={size} style={style} {...stroke} />;
}

export default Icon;
