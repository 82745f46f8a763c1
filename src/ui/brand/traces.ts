/** The strokes of the mark, in drawing units: the neutral ones, then the green ones above them. */
export const TRACES_NEUTRES: readonly string[] = [
  'M81.4 278.5A150 150 0 0 1 231.4 128.5L1797.8 128.5A320 320 0 0 1 2032.9 665.6L1370.6 1382.7A140 140 0 0 1 1267.8 1427.7L809 1427.7L783 1427.7L1358.6 804.5L1384.6 804.5L1519.4 658.5L231.4 658.5A150 150 0 0 1 81.4 508.5Z',
];
export const TRACES_VERTS: readonly string[] = [
  'M2117.8 1947.7A150 150 0 0 1 1967.8 2097.7L401.4 2097.7A320 320 0 0 1 166.3 1560.6L828.6 843.5A140 140 0 0 1 931.4 798.5L1390.2 798.5L679.8 1567.7L1967.8 1567.7A150 150 0 0 1 2117.8 1717.7Z',
];

/** The square in which the strokes stand. */
export const CADRE_LOGO = { x: 60, y: 110, largeur: 2070 } as const;

/** The green of the mark where no surface asks for another. */
export const VERT_LOGO = '#0EA06F';
