import { useQuery } from '@tanstack/react-query';
import { fieldsOf } from '#/core/api/servedRows';
import { useSession } from '#/core/session/SessionContext';
import { memberQuery } from '#/features/legal/legalQueries';
import { useModeDemoMur } from './demo/demoMode';

export interface WallFlags {
  canRead: boolean;
  canAccept: boolean;
  canCreate: boolean;
  canNegotiate: boolean;
  canShare: boolean;
  canComment: boolean;
}

export function selectWallFlags(user: unknown): WallFlags {
  const flags = fieldsOf(fieldsOf(user).featureFlags);
  return {
    canRead: flags.wall_read === true,
    canAccept: flags.wall_accept === true,
    canCreate: flags.wall_create === true,
    canNegotiate: flags.wall_negotiate === true,
    canShare: flags.wall_share === true,
    canComment: flags.wall_comments === true,
  };
}

const NO_RIGHTS = selectWallFlags(null);
const DEMO_RIGHTS = { ...NO_RIGHTS, canRead: true, canAccept: true, canCreate: true, isLoading: false };

/** What the member may do on the wall: nothing, until the server has said. */
export function useWallFlags(): WallFlags & { isLoading: boolean } {
  const { isAuthenticated } = useSession();
  const { data, isLoading } = useQuery({ ...memberQuery, enabled: isAuthenticated, select: selectWallFlags });
  return useModeDemoMur() ? DEMO_RIGHTS : { ...(data ?? NO_RIGHTS), isLoading };
}
