import { useEffect } from 'react';
import { navigationRef } from '#/core/navigation/navigationRef';
import { useSocketState } from '#/core/socket/SocketProvider';
import type { CallListener } from './callEvents';
import { callService } from './sharedCallService';

const showIncoming: CallListener = (event, { callerId = '', callerUsername = '', callerAvatarUrl }) => {
  if (event !== 'incoming' || !navigationRef.isReady()) return;
  const caller = { calleeId: callerId, calleeUsername: callerUsername, calleeAvatarUrl: callerAvatarUrl };
  navigationRef.navigate('VoiceCallScreen', { ...caller, incoming: true });
};

/** Draws nothing. While the live channel is up, a call can come in. */
export function IncomingCallHandler() {
  const { isConnected } = useSocketState();
  useEffect(() => {
    if (!isConnected) return;
    const stop = callService.addListener(showIncoming);
    callService.setupSocketListeners();
    return () => {
      stop();
      callService.removeSocketListeners();
    };
  }, [isConnected]);
  return null;
}
