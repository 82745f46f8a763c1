import { View } from 'react-native';
import { svgAddress } from '#/ui/images/svgAddress.web';
import { type DiscProps, RINGS_BOX, RINGS_OPACITY, RINGS_WIDTH } from './discProps';

const STROKE = `fill='none' stroke='white' stroke-opacity='${RINGS_OPACITY}' stroke-width='${RINGS_WIDTH}'`;

/** The rings are a layer of the background, and cost a row no element. */
export function Disc({ gradient, rings, style, ...view }: DiscProps) {
  const over = rings && svgAddress(RINGS_BOX, `<path d='${rings}' ${STROKE}/>`);
  const ground = { backgroundImage: over ? `${over}, ${gradient}` : gradient };
  return <View {...view} style={[ground, style]} />;
}
