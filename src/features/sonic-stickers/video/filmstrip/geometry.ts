import { ESPACES_V2 } from '#/design/tokens/layout';
import { xDeTemps } from '#/features/sonic-stickers/video/vueDeBande';
import type { Track } from './stripValues';

/** Beside a handle at its extreme: room for the finger, and for the edge to give way. */
export const RETRAIT = ESPACES_V2.l;
export const POIGNEE = ESPACES_V2.xl;
/** From the filmstrip's edge to the track. */
export const GUTTER = RETRAIT + POIGNEE;
export const TRACK_HEIGHT = 56;
export const TRACK_TOP = ESPACES_V2.xs;
export const STRIP_HEIGHT = TRACK_HEIGHT + 2 * TRACK_TOP;

/** Where a time is drawn now, from the track's left edge. */
export function xOn(vueCourante: Track['vueCourante'], largeurSV: Track['largeurSV'], ms: number) {
  'worklet';
  return xDeTemps(ms, vueCourante.get(), largeurSV.get());
}
