/** The rectangle whose stroke lies just inside the edge of a surface. */
export function bordure({ width, height }: Record<'width' | 'height', number>, rayon: number, epaisseur: number) {
  const retrait = epaisseur / 2;
  return {
    x: retrait,
    y: retrait,
    width: Math.max(0, width - epaisseur),
    height: Math.max(0, height - epaisseur),
    rx: Math.max(0, rayon - retrait),
    strokeWidth: epaisseur,
  };
}
