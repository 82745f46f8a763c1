// No keyboard types it, so no name or title can hold it.
const MARQUE = '\u0000';

/** Marks a value inside a translated sentence, so that it can be drawn with more weight. */
export const marque = (valeur: string | number) => `${MARQUE}${valeur}${MARQUE}`;

export const fendrePhrase = (phrase: string) =>
  phrase
    .split(MARQUE)
    .map((texte, index) => ({ texte, valeur: index % 2 === 1 }))
    .filter(({ texte }) => texte !== '');
