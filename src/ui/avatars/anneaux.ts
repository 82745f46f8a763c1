/** Rings around one point, as a single outline: a view for each would weigh on every row that shows an avatar. */
export const anneaux = (cx: number, cy: number, count: number, radius: (index: number) => number) =>
  Array.from({ length: count }, (_, index) => {
    const r = radius(index);
    return `M${cx - r} ${cy}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0`;
  }).join('');
