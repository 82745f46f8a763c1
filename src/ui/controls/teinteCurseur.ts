/** The thumb changes its colour where the track under it does: in the middle of its way. */
export function teinteCurseurInterrupteur(x: number, course: number, eteint: string, allume: string) {
  'worklet';
  return 2 * x < course ? eteint : allume;
}
