import { borner, type Extrait, MAX_EXTRAIT_MS } from './extrait';

/** The time that the filmstrip's width shows: the whole video, or the zoom window. */
export interface VueDeBande {
  debutMs: number;
  finMs: number;
}

export const ETENDUE_ZOOM_MS = 2 * MAX_EXTRAIT_MS;
const ZOOM_FROM_MS = 1.25 * ETENDUE_ZOOM_MS;
/** The window follows an extract that comes closer than this to one of its inner edges. */
const WINDOW_MARGIN_MS = 1000;
export const DEBORD_ELASTIQUE_DP = 8;
const ELASTICITY = 0.55;

/** Where to draw an edge that the finger wants at `voulu`: past a bound, it gives way less and less. */
export function peindreAuxBornes(voulu: number, min: number, max: number, msParDpDeLaVue: number) {
  'worklet';
  if (voulu >= min && voulu <= max) return voulu;
  const bound = voulu < min ? min : max;
  if (!(msParDpDeLaVue > 0)) return bound;
  const pulled = (ELASTICITY * Math.abs(voulu - bound)) / msParDpDeLaVue;
  const painted = (pulled * DEBORD_ELASTIQUE_DP) / (DEBORD_ELASTIQUE_DP + pulled);
  return bound + Math.sign(voulu - bound) * painted * msParDpDeLaVue;
}

export function xDeTemps(ms: number, vue: VueDeBande, largeur: number) {
  'worklet';
  const span = vue.finMs - vue.debutMs;
  return span > 0 && largeur > 0 ? ((ms - vue.debutMs) / span) * largeur : 0;
}

export function tempsDeX(x: number, vue: VueDeBande, largeur: number) {
  'worklet';
  return largeur > 0 ? vue.debutMs + borner(x / largeur, 0, 1) * (vue.finMs - vue.debutMs) : vue.debutMs;
}

export function msParDp(vue: VueDeBande, largeur: number) {
  'worklet';
  return largeur > 0 ? (vue.finMs - vue.debutMs) / largeur : 0;
}

/** The time of a tap, measured from the left edge of the selection, which is painted at `debutMs`. */
export function tempsDansLaFenetre(xDansFenetre: number, debutMs: number, vue: VueDeBande, largeur: number) {
  'worklet';
  return tempsDeX(xDansFenetre + xDeTemps(debutMs, vue, largeur), vue, largeur);
}

export const zoomUtile = (dureeMs: number) => dureeMs > ZOOM_FROM_MS;

export const vueEntiere = (dureeMs: number): VueDeBande => ({ debutMs: 0, finMs: Math.max(0, dureeMs) });

export function vueZoomee(extrait: Extrait, dureeMs: number): VueDeBande {
  if (!zoomUtile(dureeMs)) return vueEntiere(dureeMs);
  const centred = Math.round((extrait.debutMs + extrait.finMs - ETENDUE_ZOOM_MS) / 2);
  const debutMs = borner(centred, 0, dureeMs - ETENDUE_ZOOM_MS);
  return { debutMs, finMs: debutMs + ETENDUE_ZOOM_MS };
}

export function vueSuivante(vue: VueDeBande, extrait: Extrait, dureeMs: number, zoom: boolean): VueDeBande {
  if (!zoom || !zoomUtile(dureeMs)) return vueEntiere(dureeMs);
  const holds =
    vue.finMs - vue.debutMs === ETENDUE_ZOOM_MS &&
    extrait.debutMs >= vue.debutMs + (vue.debutMs > 0 ? WINDOW_MARGIN_MS : 0) &&
    extrait.finMs <= vue.finMs - (vue.finMs < dureeMs ? WINDOW_MARGIN_MS : 0);
  return holds ? vue : vueZoomee(extrait, dureeMs);
}
