import Svg, { Path } from 'react-native-svg';
import { BAR_WIDTH, TRACK_HEIGHT } from './waveform';

export interface BarsProps {
  path: string;
  width: number;
  ink: string;
}

export const Bars = ({ path, width, ink, opacity = 1 }: BarsProps & { opacity?: number }) => (
  <Svg height={TRACK_HEIGHT} pointerEvents="none" width={width}>
    <Path d={path} stroke={ink} strokeLinecap="round" strokeOpacity={opacity} strokeWidth={BAR_WIDTH} />
  </Svg>
);
