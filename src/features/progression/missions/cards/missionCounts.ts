import { formatNombre } from '#/core/format/amounts';
import type { Mission } from '#/features/progression/missions/missionsApi';

/** The server goes on counting past the target. */
export const countsOf = ({ progress, targetCount }: Mission) => ({
  fait: formatNombre(Math.min(progress.currentCount, targetCount)),
  total: formatNombre(targetCount),
});
