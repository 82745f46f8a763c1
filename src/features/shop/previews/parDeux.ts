/** The last pair holds one element when the length is odd. */
export const parDeux = <T>(list: readonly T[]): T[][] =>
  list.flatMap((_, index) => (index % 2 === 0 ? [list.slice(index, index + 2)] : []));
