/** No short word stays alone on the last line. */
export const sansMotSeul = (phrase: string) => phrase.replace(/ (?=\S{1,6}$)/, '\u00A0');
