import { useAuth } from '#/features/auth/useAuth';
import type { StatusAuthor, StatusTrayEntry } from '#/features/status/status';

/** The member as an author, also while they have no status. */
export function useOwnAuthor(myStatus: StatusTrayEntry | null | undefined): StatusAuthor {
  const { user } = useAuth();
  return myStatus?.author ?? { id: user?.id ?? '', username: user?.username ?? '', avatarUrl: user?.avatarUrl ?? null };
}
