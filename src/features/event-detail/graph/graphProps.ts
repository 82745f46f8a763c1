import type { TintTable } from '#/design/images/outcomeTints';
import type { Serie } from './geometry';
import type { LectureDuPoint } from './Lecture';
import type { Repere } from './Reperes';

export interface GrapheMarcheProps {
  /** In milliseconds, in their order. */
  instants: readonly number[];
  series: readonly Serie[];
  lecture: (index: number) => LectureDuPoint;
  libelleInstant: (index: number) => string;
  debut: string;
  fin: string;
  reperes: readonly Repere[];
  cleFenetre: string;
  /** The whole graph in one sentence. */
  description: string;
  /** Code of one of the series. */
  suivie: string;
  couleurs: TintTable;
  /** The market still moves. */
  vivant?: boolean;
  /** Another window is on its way. */
  enAttente?: boolean;
  testID?: string;
}
