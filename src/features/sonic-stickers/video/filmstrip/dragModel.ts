/*
 * Works out both poses of a drag from where it began and the whole distance travelled since.
 * Nothing is kept between frames, so rounding doesn't add up and a finger that comes back finds
 * the same extract. Each handle moves one edge against the other held one; the window moves both
 * and keeps its length.
 */
import {
  borner,
  bornerDebut,
  bornerFin,
  bornesDeLaFin,
  bornesDuDebut,
  deplacerExtrait,
  type Extrait,
} from '#/features/sonic-stickers/video/extrait';
import { peindreAuxBornes, type VueDeBande } from '#/features/sonic-stickers/video/vueDeBande';
import type { Poignee } from './stripValues';

/** `painted` follows the finger, also a little past its bounds; `held` is valid, and on the grid. */
export interface DragPose {
  painted: Extrait;
  held: Extrait;
}

interface Strip {
  vue: VueDeBande;
  dureeMs: number;
  /** Milliseconds for a point. */
  parDp: number;
}

/** Where a finger that has travelled `travel` points takes the extract from `from`. */
export function dragged(poignee: Poignee, from: DragPose, travel: number, { vue, dureeMs, parDp }: Strip): DragPose {
  'worklet';
  const { painted, held } = from;
  const shift = travel * parDp;

  if (poignee === 'debut') {
    const wanted = painted.debutMs + shift;
    const { min, max } = bornesDuDebut(held.finMs, vue.debutMs);
    return {
      painted: { debutMs: peindreAuxBornes(wanted, min, max, parDp), finMs: painted.finMs },
      held: { debutMs: bornerDebut(borner(wanted, min, max), held.finMs), finMs: held.finMs },
    };
  }

  if (poignee === 'fin') {
    const wanted = painted.finMs + shift;
    const { min, max } = bornesDeLaFin(held.debutMs, dureeMs, vue.finMs);
    return {
      painted: { debutMs: painted.debutMs, finMs: peindreAuxBornes(wanted, min, max, parDp) },
      held: { debutMs: held.debutMs, finMs: bornerFin(borner(wanted, min, max), held.debutMs, dureeMs) },
    };
  }

  // With a view of 3000 to 9000 and an extract painted at 4000 to 7000, the shift may go from
  // -1000 to 2000.
  const least = Math.max(vue.debutMs, 0) - painted.debutMs;
  const most = Math.max(least, Math.min(vue.finMs, dureeMs) - painted.finMs);
  const paintedShift = peindreAuxBornes(shift, least, most, parDp);
  // A drag may start while the edges still spring back. The gap between painted and held is added
  // so that the held extract follows what is seen: painted 4040, held 4000 and a shift of 100 give
  // 4140, then 4100 on the grid.
  return {
    painted: { debutMs: painted.debutMs + paintedShift, finMs: painted.finMs + paintedShift },
    held: deplacerExtrait(held, borner(shift, least, most) + painted.debutMs - held.debutMs, dureeMs),
  };
}
