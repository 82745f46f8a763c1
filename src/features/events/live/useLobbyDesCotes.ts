import { useEffect } from 'react';
import { useSocketState } from '#/core/socket/SocketProvider';
import { socketService } from '#/core/socket/socketService';

/** Has the server push the odds of all events, for as long as a screen wants them. */
export function useLobbyDesCotes(active: boolean) {
  const { isConnected } = useSocketState();
  const isHeld = active && isConnected;
  useEffect(() => {
    if (!isHeld) return;
    socketService.joinOddsLobby();
    return () => socketService.leaveOddsLobby();
  }, [isHeld]);
}
