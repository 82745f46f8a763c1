/** The eased progress of a cubic Bezier from (0, 0) to (1, 1) with the control points (x1, y1) and (x2, y2). */
export function bezierCubique(x1: number, y1: number, x2: number, y2: number, t: number): number {
  'worklet';
  if (t <= 0) return 0;
  if (t >= 1) return 1;
  const cx = 3 * x1;
  const bx = 3 * (x2 - x1) - cx;
  const ax = 1 - cx - bx;
  const cy = 3 * y1;
  const by = 3 * (y2 - y1) - cy;
  const ay = 1 - cy - by;

  let s = t;
  let gap = 1;
  for (let turn = 0; turn < 8; turn += 1) {
    gap = ((ax * s + bx) * s + cx) * s - t;
    if (Math.abs(gap) < 1e-6) break;
    const slope = (3 * ax * s + 2 * bx) * s + cx;
    if (Math.abs(slope) < 1e-6) break;
    s -= gap / slope;
  }
  // Newton leaves the curve where it is nearly flat: halving always finds the point.
  if (!(s >= 0 && s <= 1) || Math.abs(((ax * s + bx) * s + cx) * s - t) > 1e-4) {
    let low = 0;
    let high = 1;
    s = t;
    for (let turn = 0; turn < 30; turn += 1) {
      const x = ((ax * s + bx) * s + cx) * s;
      if (Math.abs(x - t) < 1e-6) break;
      if (x < t) low = s;
      else high = s;
      s = (low + high) / 2;
    }
  }
  return ((ay * s + by) * s + cy) * s;
}

export function lineaire(t: number) {
  'worklet';
  return t;
}

export function decelerationQuadratique(t: number) {
  'worklet';
  return 1 - (1 - t) ** 2;
}

export function accelerationQuadratique(t: number) {
  'worklet';
  return t ** 2;
}

export function decelerationCubique(t: number) {
  'worklet';
  return 1 - (1 - t) ** 3;
}

export function accelerationCubique(t: number) {
  'worklet';
  return t ** 3;
}

export function appuyee(t: number) {
  'worklet';
  return bezierCubique(0.2, 0, 0, 1, t);
}

export function decelerationAppuyee(t: number) {
  'worklet';
  return bezierCubique(0.05, 0.7, 0.1, 1, t);
}

export function accelerationAppuyee(t: number) {
  'worklet';
  return bezierCubique(0.3, 0, 0.8, 0.15, t);
}

export function courbeDefaut(t: number) {
  'worklet';
  return bezierCubique(0.25, 0.1, 0.25, 1, t);
}

export function ouvertureDeFeuille(t: number) {
  'worklet';
  return bezierCubique(0.33, 0.71, 0.37, 1, t);
}

export function fermetureDeFeuille(t: number) {
  'worklet';
  return bezierCubique(0.39, 0, 0.15, 1, t);
}

export function easeOutQuint(t: number) {
  'worklet';
  return bezierCubique(0.23, 1, 0.32, 1, t);
}

/** Goes past its end and comes back to it: further the higher the tension. */
export function depassement(t: number, tension: number) {
  'worklet';
  const u = t - 1;
  return u * u * ((tension + 1) * u + tension) + 1;
}

export function depassementOuverture(t: number) {
  'worklet';
  return depassement(t, 0.9);
}

export function depassementRepli(t: number) {
  'worklet';
  return depassement(t, 0.95);
}

/** The overshoot comes early, then the value rests just above its end. */
export function elanRepli(t: number) {
  'worklet';
  return depassementRepli(depassementRepli(t));
}
