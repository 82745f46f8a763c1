const NARROW_NO_BREAK_SPACE = '\u202F';

/**
 * French high punctuation and the percent sign keep to their word with a narrow space that never breaks. Texts are
 * written with an ordinary one; this puts the right one in.
 */
export const espacerFrancais = (text: string) =>
  text.replace(/ [:;!?»%]|« /g, (pair) => pair.replace(' ', NARROW_NO_BREAK_SPACE));
