/** The share of its current turn that a clock has made, from 0 to 1. */
export function phaseDe(horloge: number) {
  'worklet';
  return horloge - Math.floor(horloge);
}

/** There in the first half of a turn, back in the second. */
export function allerRetour(horloge: number, courbe: (t: number) => number) {
  'worklet';
  const t = phaseDe(horloge);
  return courbe(t < 0.5 ? 2 * t : 2 - 2 * t);
}

/** A curve as points: animated values read nothing else without waking the script thread. */
export function tableDeBoucle(courbe: (t: number) => number, pas = 24) {
  const inputRange = Array.from({ length: pas + 1 }, (_, i) => i / pas);
  return { inputRange, outputRange: inputRange.map(courbe) };
}
