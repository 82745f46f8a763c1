import { createContext, type ReactNode, useContext, useEffect, useSyncExternalStore } from 'react';
import { isPinningActive, onPinningReady } from '#/core/certificatePinning';
import { createStore, useStore } from '#/core/createStore';
import { useSession } from '#/core/session/SessionContext';
import { socketService } from './socketService';

interface SocketState {
  isConnected: boolean;
}

// Always the same object: who only joins rooms isn't drawn again when the connection changes.
const actions = {
  joinEvent: (eventId: string) => socketService.joinEvent(eventId),
  leaveEvent: (eventId: string) => socketService.leaveEvent(eventId),
  joinMatch: (matchId: string) => socketService.joinMatch(matchId),
  leaveMatch: (matchId: string) => socketService.leaveMatch(matchId),
};

const StateContext = createContext<SocketState | null>(null);
const ActionsContext = createContext<typeof actions | null>(null);

export const connection = createStore(false);

/** Follows one client until the answered function is called, which leaves the connection itself open. */
function followConnection(token: string) {
  socketService.connect(token);
  const client = socketService.socket;
  if (!client) return undefined;
  // One that comes up in the background is closed again before this hears of it.
  const tell = () => connection.set(client.connected);
  client.on('connect', tell);
  client.on('disconnect', tell);
  tell();
  return () => {
    client.off('connect', tell);
    client.off('disconnect', tell);
  };
}

/** Holds a connection for as long as a member is signed in. */
export function SocketProvider({ children }: { children: ReactNode }) {
  const { isAuthenticated, token } = useSession();
  const isPinned = useSyncExternalStore(onPinningReady, isPinningActive, isPinningActive);
  const isConnected = useStore(connection);

  useEffect(() => {
    if (isAuthenticated && token) return isPinned ? followConnection(token) : undefined;
    socketService.disconnect();
    connection.set(false);
  }, [isAuthenticated, token, isPinned]);

  return (
    <ActionsContext value={actions}>
      <StateContext value={{ isConnected }}>{children}</StateContext>
    </ActionsContext>
  );
}

export function useSocketState(): SocketState {
  const state = useContext(StateContext);
  if (!state) throw new Error('useSocketState must be used within a SocketProvider');
  return state;
}

export function useSocketActions() {
  const found = useContext(ActionsContext);
  if (!found) throw new Error('useSocketActions must be used within a SocketProvider');
  return found;
}

export function useSocket() {
  return { ...useSocketState(), ...useSocketActions() };
}
