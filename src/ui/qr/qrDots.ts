/** Modules from an edge that a finder square and the space around it take. */
const REPERE = 8;
const RAYON = 0.43;

/** Rounded to hundredths, written without trailing zeros. */
export const auCentieme = (value: number) => String(Math.round(value * 100) / 100);

export function dansUnRepere(x: number, y: number, size: number) {
  const near = (place: number) => place < REPERE;
  const far = (place: number) => place >= size - REPERE;
  return (near(x) && near(y)) || (far(x) && near(y)) || (near(x) && far(y));
}

/** Every dark module as a dot, but for the finder squares and a hole in the middle, its radius in modules. */
export function cheminDesPoints(matrix: readonly (readonly boolean[])[], hole: number): string {
  const size = matrix.length;
  const arcs = `a${RAYON} ${RAYON} 0 1 0 ${2 * RAYON} 0a${RAYON} ${RAYON} 0 1 0 ${-2 * RAYON} 0Z`;
  const isDot = (dark: boolean, x: number, y: number) =>
    dark && !dansUnRepere(x, y, size) && Math.hypot(x + 0.5 - size / 2, y + 0.5 - size / 2) >= hole;
  return matrix
    .flatMap((row, y) =>
      row.map((dark, x) => (isDot(dark, x, y) ? `M${auCentieme(x + 0.5 - RAYON)} ${y + 0.5}${arcs}` : '')),
    )
    .join('');
}

/** The dark modules as squares, in module units. */
export const cheminDesModules = (matrix: readonly (readonly boolean[])[]) =>
  matrix.flatMap((row, y) => row.map((dark, x) => (dark ? `M${x} ${y}h1v1h-1z` : ''))).join('');

/** The light border of the enlarged code, in modules. */
export const ZONE_CALME = 4;

export const coteDuCodeEnGrand = (largeur: number) => Math.min(largeur - 48, 320);

export const zoneCalmeDuCode = (cote: number, modules: number) => (modules > 0 ? (ZONE_CALME * cote) / modules : 0);
