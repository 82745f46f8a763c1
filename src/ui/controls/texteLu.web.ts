import { formatNombre } from '#/core/format/amounts';

/** Browsers read the texts of one control in a row: this invisible space keeps them from becoming one word. */
export const ENTRE_DEUX_TEXTES = '\u200B';

/** In a browser a control is also called by its name, which has to be what one sees. */
export const nombreLu = formatNombre;
