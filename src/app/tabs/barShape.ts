import { NAV_BAR_METRICS } from '#/design/palette/navBar';

const { rowHeight, traineVoile } = NAV_BAR_METRICS;

/** How strongly the page's ground covers what scrolls under the bar, from its top to the edge of the screen. */
export const STOPS_VOILE_BARRE = [0, 0, 0.16, 0.34, 0.5, 0.54] as const;
export const STOPS_VOILE_BARRE_SOMBRE = [0, 0, 0.36, 0.58, 0.76, 0.8] as const;

export const hauteurVoileBarre = (bas: number) => traineVoile + rowHeight + bas;

export function positionsVoileBarre(bas: number) {
  const hauteur = hauteurVoileBarre(bas);
  const tiers = rowHeight / 3;
  return [0, traineVoile, traineVoile + tiers, traineVoile + 2 * tiers, traineVoile + rowHeight, hauteur].map(
    (y) => y / hauteur,
  );
}

/** The highlight glides from tab to tab and stretches on its way. */
export function formeDeLaPastille(position: number, largeur: number) {
  'worklet';
  const fraction = Math.abs(position % 1);
  const etirement = fraction <= 0.5 ? 2 * fraction : 2 * (1 - fraction);
  return { translateX: position * largeur, scaleX: 1 + 0.15 * etirement, scaleY: 1 - 0.08 * etirement };
}

export function echelleDeLIcone(position: number, index: number) {
  'worklet';
  return 1 + 0.1 * Math.max(0, 1 - 2 * Math.abs(position - index));
}
