import { SUR_IMAGE_V2 } from '#/design/tokens/surfaceColors';
import { contour } from '#/design/tokens/surfaceStyles';

export const BANNIERE_LIGUE = { entete: 56, complete: 234, compacte: 147, bouton: 40, blason: 60 };

export const ON_IMAGE_BUTTON = { backgroundColor: SUR_IMAGE_V2.boutonRond, ...contour(SUR_IMAGE_V2.boutonRondLisere) };
