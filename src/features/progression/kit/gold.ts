import { withAlpha } from '#/design/images/withAlpha';
import { CLAIR_V2, SOMBRE_V2 } from '#/design/tokens/colorSets';
import { filet } from '#/design/tokens/surfaceStyles';

export const OR_VIF = SOMBRE_V2.or;
/** The deeper end of every gold gradient. */
export const DEEP_GOLD = CLAIR_V2.or;

/** The hairline above a row of a gold card. */
export const goldHairline = (gold: string) => filet(withAlpha(gold, 0.22), 'haut');
