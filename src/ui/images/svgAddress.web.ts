/** A drawing as a picture for a style. Its shapes are our own, with single quotes and no `#`: nothing is escaped. */
export const svgAddress = (viewBox: string, shapes: string) =>
  `url("data:image/svg+xml,<svg xmlns='http://www.w3.org/2000/svg' viewBox='${viewBox}'>${shapes}</svg>")`;
