/** Days before a chosen username can be changed again. */
export const DELAI_PSEUDO_JOURS = 30;
export const PSEUDO_MAX = 20;
export const BIO_MAX = 120;

/** ASCII letters alone: a name has to be typed on any keyboard. */
export const estPseudo = (text: string) => /^\w{3,20}$/.test(text);

/** A name has no spaces; some keyboards add them. */
export const saisiePseudo = (text: string) => text.trimStart().replace(/\s/g, '_');

export const memePseudo = (one: string, other?: string) => one.toLowerCase() === other?.toLowerCase();
