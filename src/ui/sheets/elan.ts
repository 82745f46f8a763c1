/** What is left of a speed after one millisecond, when nothing else is said. */
export const TAUX_DECELERATION = 0.998;

/** The distance that a surface still covers with the speed it was released at. */
export function projeterElan(vitesse: number, taux: number = TAUX_DECELERATION) {
  'worklet';
  return ((vitesse / 1000) * taux) / (1 - taux);
}

/** What a surface shows of a pull past its end: less and less, never as much as `dimension`. */
export function elastique(depassement: number, dimension: number, constante: number = 0.55) {
  'worklet';
  if (dimension <= 0) return 0;
  return (depassement * dimension * constante) / (dimension + constante * Math.abs(depassement));
}

export function bornerElastique(position: number, min: number, max: number, dimension: number) {
  'worklet';
  if (position < min) return min - elastique(min - position, dimension);
  if (position > max) return max + elastique(position - max, dimension);
  return position;
}
