import { heuresRestantesDepuis } from '#/features/status/clock/statusClock';
import type { StatusTrayAnswer, StatusTrayEntry } from '#/features/status/status';

/** Whether the tray has anything to show beside the member's own tile. */
export const estOuvrable = (tray: StatusTrayAnswer | undefined) =>
  Boolean(tray?.entries.length || tray?.hidden?.length);

/** Has something new that the member wants to hear of. */
export const aDuNouveau = ({ unseenCount, muted }: StatusTrayEntry) => unseenCount > 0 && !muted;

export const cadranDe = ({ unseenCount, muted, statusCount, latestAt }: StatusTrayEntry, maintenant: number) => ({
  unseen: unseenCount > 0,
  muted,
  statuts: statusCount,
  nonVus: unseenCount,
  heuresRestantes: heuresRestantesDepuis(latestAt, maintenant),
});
