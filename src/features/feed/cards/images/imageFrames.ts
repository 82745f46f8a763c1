type Cote = number | null | undefined;

const PAYSAGE = 16 / 9;
const RAPPORTS = { min: 0.9, max: 1.91 };

export const OPACITE_IMAGE_PRESSEE = 0.85;

export type Orientation = 'portrait' | 'paysage';

export const orientationDe = (width: Cote, height: Cote): Orientation =>
  width && height && height > width ? 'portrait' : 'paysage';

export function styleImageAuteur(orientation: Orientation, avecEvenement: boolean) {
  if (orientation === 'paysage') return { width: '100%', aspectRatio: PAYSAGE } as const;
  return avecEvenement ? { flex: 0.42 } : ({ width: '100%', aspectRatio: 0.8 } as const);
}

/** A picture keeps its own shape, unless it would fill the screen or shrink to a strip. */
export const rapportImageJointe = (width: Cote, height: Cote) =>
  width && height ? Math.min(RAPPORTS.max, Math.max(RAPPORTS.min, width / height)) : PAYSAGE;
