export const spacing = { xs: 4, sm: 8, md: 12, base: 16, lg: 24, xl: 32, '2xl': 40, '3xl': 48, '4xl': 64 };

/** The space under scrolling content that lets its last item clear the tab bar. */
export const tabBarClearance = { standard: 96, withSticky: 116 };

const GAP_FACTOR = 1.6;
const WIDENED_GAP = 12;
const ROW_ADDITION = 8;
const CONTROL_ADDITION = 4;
const RADIUS_FACTOR = 1.25;
const PILL = 9999;

/** Widens the first points of a gap, so that small gaps breathe and large ones hardly move. */
export const ecart = (gap: number) => Math.round(gap + (GAP_FACTOR - 1) * Math.min(gap, WIDENED_GAP));
export const ecartCartes = () => ecart(12);
export const margeEcran = () => 8;
export const rangee = (height: number) => height + ROW_ADDITION;
export const controle = (height: number) => height + CONTROL_ADDITION;
export const rayon = (radius: number) => (radius === 0 || radius >= PILL ? radius : Math.round(radius * RADIUS_FACTOR));

export const borderRadius = {
  sm: rayon(8),
  md: rayon(12),
  lg: rayon(16),
  xl: rayon(20),
  '2xl': rayon(24),
  '3xl': rayon(32),
  '4xl': rayon(40),
  full: PILL,
};
