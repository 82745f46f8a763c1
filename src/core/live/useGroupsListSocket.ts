import { queryClient } from '#/core/cache/queryClient';
import { useSession } from '#/core/session/SessionContext';
import { useSocketEvent } from '#/core/socket/useSocketEvent';
import { type GroupRead, groupMessage, groupRead } from './groups';

/** For the list of the member's leagues, while it is shown. */
export function useGroupsListSocket() {
  const { user } = useSession();
  useSocketEvent('group:message', (message: { groupId?: string }) => groupMessage(queryClient, message), {
    debounce: 300,
  });
  useSocketEvent('group:read', (message: GroupRead) => groupRead(queryClient, user?.id, message));
}
