/** Between the texts of one control. */
export const ENTRE_DEUX_TEXTES = '';

/** Screen readers of phones stumble over grouped figures. */
export const nombreLu = (nombre: number) => String(nombre);
