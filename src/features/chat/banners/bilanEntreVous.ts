import type { Challenge } from '#/features/social/challenges/challenge';
import { bilanDe, bilansParAmi, type FriendBalance } from '#/features/social/friends/friendBalance';

type Id = string | null | undefined;

/** Null until the two have a settled challenge between them. */
export function bilanEntreVous(
  defis: readonly Challenge[] | null | undefined,
  moiId: Id,
  amiId: Id,
  maintenant: number,
): FriendBalance | null {
  if (!defis || !moiId || !amiId) return null;
  const bilan = bilanDe(bilansParAmi(defis, moiId, maintenant), amiId);
  return bilan.gagnes + bilan.perdus > 0 ? bilan : null;
}
