/** The corners of the hexagon that stands on its tip in a box, as a polygon's `points`. */
export const hexagon = (x: number, y: number, w: number, h: number) =>
  [
    [x + w / 2, y],
    [x + w, y + h / 4],
    [x + w, y + (3 * h) / 4],
    [x + w / 2, y + h],
    [x, y + (3 * h) / 4],
    [x, y + h / 4],
  ].join(' ');
