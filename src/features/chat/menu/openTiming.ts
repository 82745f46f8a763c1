/** Within which something should be open after the press that asked for it. */
export const BUDGET_OUVERTURE_MS = 300;
/** An older press isn't the one that opened it. */
export const MARQUE_PERIMEE_MS = 5000;

let mark: { cle: string; t: number } | null = null;

const now = () => globalThis.performance?.now() ?? Date.now();

export function marquerAppui(cle: string) {
  mark = { cle, t: now() };
}

export function oublierMarque() {
  mark = null;
}

/** Whole milliseconds since the press with this key, told once. */
export function mesurerOuverture(cle: string): number | null {
  if (mark?.cle !== cle) return null;
  const elapsed = now() - mark.t;
  oublierMarque();
  return elapsed < 0 || elapsed > MARQUE_PERIMEE_MS ? null : Math.round(elapsed);
}
