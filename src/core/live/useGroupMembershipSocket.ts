import { queryClient } from '#/core/cache/queryClient';
import { useSocketEvent } from '#/core/socket/useSocketEvent';
import { memberJoined, memberLeft } from './groups';

export function useGroupMembershipSocket() {
  useSocketEvent('group:member_left', (message: { groupId: string; userId: string }) =>
    memberLeft(queryClient, message),
  );
  useSocketEvent('group:member_joined', (message: { groupId: string }) => memberJoined(queryClient, message));
}
