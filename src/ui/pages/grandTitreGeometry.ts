import { withAlpha } from '#/design/images/withAlpha';
import { rangee } from '#/design/tokens/spacing';

/** The scroll over which the large title gives way to the small one. */
export const COURSE = 46;
/** The scroll over which the bar gets its background. */
export const FONDU_RANGEE = 10;
/** Where the large title starts beside a back button, from the edge of the content. */
export const RETRAIT_APRES_RETOUR = 48;
/** How far the veil reaches below the bar. */
export const TRAINE_VOILE = 20;

export const POSITIONS_VOILE = [0, 0.3, 0.45, 0.6, 0.75, 0.88, 1] as const;
export const STOPS_VOILE = [0.97, 0.965, 0.96, 0.955, 0.94, 0.5, 0] as const;
export const STOPS_VOILE_SOMBRE = [0.95, 0.945, 0.94, 0.935, 0.92, 0.47, 0] as const;

/** A colour that isn't written as #RRGGBB fills the veil evenly. */
export const couleursDuVoile = (fond: string, sombre: boolean) =>
  (sombre ? STOPS_VOILE_SOMBRE : STOPS_VOILE).map((opacite) => withAlpha(fond, opacite)) as [
    string,
    string,
    ...string[],
  ];

export const hauteurBarre = () => rangee(46);

export const hauteurVoile = (encartHaut: number, hauteurEnTete: number) => encartHaut + hauteurEnTete + TRAINE_VOILE;

export const retraitApresRetour = (retraitDuContenu = 0) => Math.max(0, RETRAIT_APRES_RETOUR - retraitDuContenu);

/** The share of the way from `debut` to `fin` that the scroll has made. */
function part(scroll: number, debut: number, fin: number) {
  'worklet';
  return Math.min(1, Math.max(0, (scroll - debut) / (fin - debut)));
}

export function grandTitreAu(scroll: number) {
  'worklet';
  return { opacity: 1 - part(scroll, 0, 0.8 * COURSE), transform: [{ scale: 1 - 0.08 * part(scroll, 0, COURSE) }] };
}

export function petitTitreAu(scroll: number) {
  'worklet';
  const arrivee = part(scroll, 0.55 * COURSE, COURSE);
  return { opacity: arrivee, transform: [{ translateY: 6 * (1 - arrivee) }] };
}

export function fondDeBarreAu(scroll: number) {
  'worklet';
  return { opacity: part(scroll, 0, FONDU_RANGEE) };
}
