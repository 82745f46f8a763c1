/** Rough widths of the body face, in em. */
const NARROW = /[\s.,:;!'’|()ijlftrIJ-]/;
const WIDE = /[mwMW@%…]/;
const CAPITAL = /[A-Z0-9?]/;

function emOf(letter: string) {
  if (NARROW.test(letter)) return 0.29;
  if (WIDE.test(letter)) return 0.86;
  return CAPITAL.test(letter) ? 0.64 : 0.56;
}

/** More letters than a line of a bubble ever holds. */
const LONGEST_LINE = 60;
/** A text that nearly fills its line leaves no hole, and may have wrapped already. */
const NEARLY_FULL = 0.96;

/**
 * Whether the time goes under a text of one line. A line that wraps by itself makes its bubble as wide as it may be;
 * one that is broken on purpose doesn't. An estimate will do: either way the time has its room.
 */
export function timeGoesUnder(text: string, widths: { fontSize: number; time: number; line: number }) {
  if (text.length > LONGEST_LINE || text.includes('\n')) return false;
  const width = [...text].reduce((sum, letter) => sum + emOf(letter), 0) * widths.fontSize;
  return width <= widths.line * NEARLY_FULL && width + widths.time > widths.line;
}

/** Hebrew, Arabic and their neighbours: the last line of such a text ends on the left, and begins where the time is. */
export const readsFromRight = (text: string | null) => /[\u0590-\u08ff\ufb1d-\ufdff\ufe70-\ufefc]/.test(text ?? '');
