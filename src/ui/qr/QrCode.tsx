import Svg, { Path, Rect } from 'react-native-svg';
import { cheminDesModules } from './qrDots';
import { qrMatrix } from './qrMatrix';

interface QrCodeProps {
  value: string;
  size: number;
  level: 'M' | 'H';
  dark: string;
  light: string;
  /** A light border, in points of a code that would fill the whole side. */
  quietZone?: number;
}

/** A plain code. A text too long for one leaves the square empty. */
export function QrCode({ value, size, level, dark, light, quietZone = 0 }: QrCodeProps) {
  const matrix = qrMatrix(value, level) ?? [];
  const modules = Math.max(1, matrix.length);
  const border = (quietZone / size) * modules;
  const side = modules + 2 * border;
  return (
    <Svg height={size} viewBox={`${-border} ${-border} ${side} ${side}`} width={size}>
      <Rect fill={light} height={side} width={side} x={-border} y={-border} />
      <Path d={cheminDesModules(matrix)} fill={dark} />
    </Svg>
  );
}
