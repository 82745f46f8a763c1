import { Stop } from 'react-native-svg';
import type { Arret } from '#/design/color/materials';

/** To be called, not drawn as a component: a gradient reads its stops as its own children. */
export const arretDeDegrade = ({ offset, couleur, opacite }: Arret) => (
  <Stop key={offset} offset={offset} stopColor={couleur} stopOpacity={opacite} />
);
