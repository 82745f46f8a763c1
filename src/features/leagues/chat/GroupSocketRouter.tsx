import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { useGroupsListSocket } from '#/core/live/useGroupsListSocket';
import { useSocketState } from '#/core/socket/SocketProvider';
import { socketService } from '#/core/socket/socketService';
import { readSyncedWith } from '#/core/sync/recordReaders';
import { groupThreads } from '#/features/chat/messages/threads';
import { readGroups } from '#/features/leagues/group';
import { routeGroupEvents } from './routeGroupEvents';

readSyncedWith({ leagues: (served) => readGroups(served) });

export function useGroupSocketRouter() {
  const client = useQueryClient();
  const { isConnected } = useSocketState();

  useEffect(() => {
    const { socket } = socketService;
    if (!socket) return;
    // The sync brings the messages that were missed, but not what was deleted or reacted to meanwhile.
    if (isConnected) groupThreads.refresh(client);
    return routeGroupEvents(socket, client);
  }, [client, isConnected]);
}

export function GroupSocketRouter() {
  useGroupSocketRouter();
  // Under other pages, too: opened with old rows, the discussions would move once the answer comes.
  useGroupsListSocket();
  return null;
}
