import type { StatusTrayEntry } from '#/features/status/status';
import {
  type ApercuStatut,
  apercuDeLInstantane,
  apercuDuStatut,
  statutLePlusRecent,
} from '#/features/status/statusPreviews';
import { useUserStatuses } from '#/features/status/statusQueries';

/** What a ring shows in place of the photo. The author's statuses are fetched only when their line brings no preview. */
export function useApercuDuDernierStatut(ligne: StatusTrayEntry | null | undefined): ApercuStatut | null {
  const { data } = useUserStatuses(ligne?.author.id, !ligne?.latestPreview && !ligne?.latestPreviewUrl);
  if (!ligne) return null;
  if (ligne.latestPreview) return apercuDeLInstantane(ligne.latestPreview);
  if (ligne.latestPreviewUrl) return { genre: 'image', url: ligne.latestPreviewUrl };
  const dernier = statutLePlusRecent(data?.statuses);
  return dernier && apercuDuStatut(dernier);
}
