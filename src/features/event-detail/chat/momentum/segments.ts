export interface SegmentDeJauge {
  code: string;
  label: string;
  percent: number;
}

/** The largest share; among equals the first. */
export const segmentEnTete = (segments: readonly SegmentDeJauge[]) =>
  segments.reduce<SegmentDeJauge | undefined>(
    (front, one) => (front && front.percent >= one.percent ? front : one),
    undefined,
  );

/** Where each segment lies. An outcome without bets keeps a sliver. */
export function placesDesSegments(segments: readonly SegmentDeJauge[], largeur: number, ecart: number) {
  const poids = segments.map(({ percent }) => Math.max(1, percent));
  const total = poids.reduce((sum, weight) => sum + weight, 0);
  const libre = Math.max(0, largeur - ecart * (segments.length - 1));
  let x = 0;
  return segments.map(({ code }, place) => {
    const width = ((poids[place] ?? 0) / total) * libre;
    const segment = { code, x, width };
    x += width + ecart;
    return segment;
  });
}
