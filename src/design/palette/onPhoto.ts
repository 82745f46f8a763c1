/**
 * Supplies the colours laid over photos, the gradients that keep text readable there, and the
 * backdrops of overlays. The klash veils are computed: one curve is scaled to a plateau, paired
 * with fixed stops and written as black at those opacities. The other gradients are literal, and
 * each needs as many locations as colours, in rising order.
 */
export interface ScrimGradient {
  colors: readonly [string, string, ...string[]];
  locations: readonly [number, number, ...number[]];
}

export const PLATEAU_VOILE_KLASH = 0.4;
/**
 * Above the curve's own end of 0.76, so this veil is the curve slightly raised, by 0.78 / 0.76.
 */
export const PLATEAU_VOILE_KLASH_DENSE = 0.78;

type Curve = readonly [number, number, ...number[]];
/**
 * The last value, 0.76, is also the divisor in `opacitesVoileKlash`. Change both together, or the
 * veil no longer ends at its plateau.
 */
const COURBE_VOILE_KLASH: Curve = [0, 0.03, 0.12, 0.24, 0.38, 0.52, 0.64, 0.73, 0.76, 0.76];
/**
 * Matched to the curve by index, ten against ten. The last two opacities are equal, so the veil is
 * level from 0.62 to the end.
 */
const ARRETS_VOILE_KLASH: Curve = [0, 0.08, 0.16, 0.23, 0.31, 0.39, 0.47, 0.54, 0.62, 1];

/**
 * `map` answers a plain array type and forgets the minimum of two entries. The cast restores it,
 * which holds because mapping keeps the length.
 */
const mapCurve = <T>(curve: Curve, change: (value: number, i: number) => T) =>
  curve.map(change) as unknown as readonly [T, T, ...T[]];

/**
 * Three decimals keep the colour strings short: 0.03 * 0.4 / 0.76 = 0.01578… becomes 0.016.
 */
export const arrondi3 = (value: number) => Math.round(value * 1000) / 1000;
export const noirA = (opacity: number) => `rgba(0,0,0,${arrondi3(opacity)})`;

/** The veil's curve, scaled so that it ends at a plateau. */
export const opacitesVoileKlash = (plateau: number) =>
  mapCurve(COURBE_VOILE_KLASH, (value) => (value * plateau) / 0.76);

export const scrimDe = (opacites: Curve): ScrimGradient => ({
  colors: mapCurve(opacites, noirA),
  locations: ARRETS_VOILE_KLASH,
});

const voile = opacitesVoileKlash(PLATEAU_VOILE_KLASH);
/**
 * Two stacked layers let through the product of what each lets through, which `renfort` solves for
 * the upper one. At the plateau: 1 - (1 - 0.78) / (1 - 0.4) = 0.633. The plain veil must stay
 * below 1, or this divides by zero.
 */
const voileDense = opacitesVoileKlash(PLATEAU_VOILE_KLASH_DENSE);
/** Drawn over the plain veil, it gives the dense one. */
const renfort = mapCurve(voileDense, (dense, i) => 1 - (1 - dense) / (1 - (voile[i] ?? 0)));

/**
 * `satisfies` checks each entry as a gradient yet keeps the exact names, which `onPhoto` needs for
 * its keys.
 */
const scrims = {
  scrimCard: {
    colors: ['transparent', 'transparent', 'rgba(0,0,0,0.46)', 'rgba(0,0,0,0.78)'],
    locations: [0, 0.4, 0.68, 1],
  },
  scrimPoster: {
    colors: ['transparent', 'transparent', 'rgba(0,0,0,0.34)', 'rgba(0,0,0,0.58)'],
    locations: [0, 0.55, 0.78, 1],
  },
  scrimAffiche: {
    colors: ['rgba(0,0,0,0.28)', 'rgba(0,0,0,0.42)', 'rgba(0,0,0,0.88)', 'rgba(0,0,0,0.88)'],
    locations: [0, 0.42, 0.74, 1],
  },
  scrimBanniere: {
    colors: ['transparent', 'rgba(0,0,0,0.26)', 'rgba(0,0,0,0.62)', 'rgba(0,0,0,0.68)'],
    locations: [0, 0.34, 0.72, 1],
  },
  scrimBanniereDense: {
    colors: ['transparent', 'rgba(0,0,0,0.4)', 'rgba(0,0,0,0.8)', 'rgba(0,0,0,0.84)'],
    locations: [0, 0.34, 0.72, 1],
  },
  scrimPosterDense: {
    colors: ['transparent', 'rgba(0,0,0,0.2)', 'rgba(0,0,0,0.62)', 'rgba(0,0,0,0.82)'],
    locations: [0, 0.4, 0.7, 1],
  },
  scrimBarreEtat: { colors: ['rgba(0,0,0,0.5)', 'rgba(0,0,0,0.3)', 'rgba(0,0,0,0)'], locations: [0, 0.55, 1] },
  scrimKlash: scrimDe(voile),
  scrimKlashRenfort: scrimDe(renfort),
} satisfies Record<string, ScrimGradient>;

export const onPhoto = {
  text: '#FFFFFF',
  textSecondary: '#D4D7DA',
  chip: 'rgba(0,0,0,0.62)',
  bulle: 'rgba(255,255,255,0.6)',
  encreBulle: '#0C0D0F',
  encreBulleDouce: '#5F646D',
  control: 'rgba(0,0,0,0.55)',
  dot: 'rgba(255,255,255,0.45)',
  avatarRing: 'rgba(255,255,255,0.9)',
  facepile: '#26282A',
  facepileAlt: '#2F3236',
  duelActive: 'rgba(15,107,79,0.92)',
  duelInactive: 'rgba(255,255,255,0.14)',
  onDuelActive: '#FFFFFF',
  issuePill: 'rgba(15,107,79,0.92)',
  onIssuePill: '#FFFFFF',
  perte: '#F2A3AE',
  ...(scrims as Record<keyof typeof scrims, ScrimGradient>),
};

export const overlay = {
  backdrop: 'rgba(0,0,0,0.6)',
  ceremonyLight: 'rgba(0,0,0,0.85)',
  ceremonyMedium: 'rgba(0,0,0,0.88)',
  ceremonyHeavy: 'rgba(0,0,0,0.92)',
};
