import { COMPOSANTS_V2 } from '#/design/tokens/layout';
import { contour } from '#/design/tokens/surfaceStyles';

/** Always as wide, so that nothing moves when the choice does. */
export const choiceOutline = (isChosen: boolean, ink: string) =>
  contour(isChosen ? ink : 'transparent', COMPOSANTS_V2.champ.contourActif);
