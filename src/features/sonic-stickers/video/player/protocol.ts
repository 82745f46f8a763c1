// What the app and the player's page tell one another. Times are seconds.

export type CommandeLecteur =
  | { c: 'lire' }
  | { c: 'pause' }
  | { c: 'aller'; s: number }
  | { c: 'plage'; debut: number; fin: number; boucle: boolean };

/**
 * The page posts these as JSON text; `lireMessage` is what turns that text into this type.
 */
export type MessageLecteur =
  | { t: 'pret'; duree: number; l: number; h: number }
  | { t: 'temps'; s: number; lecture: boolean }
  | { t: 'fin' }
  | { t: 'erreur'; code: number };

/** JSON that can stand in a page's script and can't close it. */
export const enLitteralJs = (value: unknown) =>
  JSON.stringify(value).replace(
    /[<>\u2028\u2029]/g,
    (sign) => `\\u${sign.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );

/**
 * Does nothing while the page hasn't defined its function, so an early command is lost without an
 * error.
 */
export const scriptDeCommande = (command: CommandeLecteur) =>
  `window.__editeur && window.__editeur(${enLitteralJs(command)}); true;`;

const isFigure = (value: unknown): value is number => Number.isFinite(value);
/**
 * JSON writes NaN and Infinity as null, so a duration that the page doesn't know arrives as null
 * and becomes 0.
 */
const figureOrZero = (value: unknown) => (isFigure(value) ? value : 0);

function fieldsOf(text: string): Record<string, unknown> {
  try {
    // `Object` wraps null and bare values, so that valid JSON such as 'null' can still be
    // destructured by the caller.
    return Object(JSON.parse(text));
  } catch {
    return {};
  }
}

/**
 * Copies only the known fields, after checking them; an unknown kind gives null.
 */
export function lireMessage(text: string): MessageLecteur | null {
  const { t, duree, l, h, s, lecture, code } = fieldsOf(text);
  switch (t) {
    case 'pret':
      return isFigure(l) && isFigure(h) ? { t, duree: figureOrZero(duree), l, h } : null;
    case 'temps':
      return isFigure(s) ? { t, s, lecture: lecture === true } : null;
    case 'fin':
      return { t };
    case 'erreur':
      return { t, code: figureOrZero(code) };
    default:
      return null;
  }
}
