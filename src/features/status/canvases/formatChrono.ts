/** Whole seconds, cut and not rounded: 59.9 is "0:59". */
export function formatChrono(secondes: number) {
  const entieres = Math.max(0, Math.floor(secondes));
  return `${Math.floor(entieres / 60)}:${String(entieres % 60).padStart(2, '0')}`;
}
