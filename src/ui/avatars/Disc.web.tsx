import { View } from 'react-native';
import { type DiscProps, RINGS } from './discProps';

/** A gradient has no smoothing of its own: a ring's edges fade over so many points. */
const SOFT = 0.6;

function ringsLayer({ cx, cy, side }: NonNullable<DiscProps['rings']>) {
  const unit = side / 100;
  const width = RINGS.width * unit;
  const start = RINGS.first * unit - (width + SOFT) / 2;
  const ink = `rgba(255, 255, 255, ${RINGS.opacity})`;
  const stops = [
    ['transparent', 0],
    [ink, Math.min(width, SOFT)],
    [ink, Math.max(width, SOFT)],
    ['transparent', width + SOFT],
    ['transparent', RINGS.step * unit],
  ] as const;
  return `repeating-radial-gradient(circle at ${cx}% ${cy}%, ${stops.map(([color, at]) => `${color} ${start + at}px`)})`;
}

/** The rings are a layer of the background, and cost a row no element. */
export function Disc({ gradient, rings, style, ...view }: DiscProps) {
  const backgroundImage = rings ? `${ringsLayer(rings)}, ${gradient}` : gradient;
  // Painted under a border too, the gradient would show as a fringe around it.
  const ground = { backgroundImage, backgroundClip: 'padding-box' };
  return <View {...view} style={[ground, style]} />;
}
