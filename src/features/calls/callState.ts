import type { CallEvent, CallPayload, CallPhase } from './callEvents';

export interface CallState {
  callState: CallPhase;
  callInfo: { callId: string; remoteUserId: string; remoteUsername: string } | null;
  isMuted: boolean;
  hautParleur: boolean;
  /** In whole seconds. */
  duration: number;
  endReason: string | null;
  reconnexion: boolean;
  /** The member has pressed accept. */
  accepting: boolean;
}

export const AT_REST: CallState = {
  callState: 'IDLE',
  callInfo: null,
  isMuted: false,
  hautParleur: false,
  duration: 0,
  endReason: null,
  reconnexion: false,
  accepting: false,
};

/** From rest, also when it follows the end of another call at once. */
const begun = (callState: CallPhase, callId = '', remoteUserId = '', remoteUsername = ''): CallState => ({
  ...AT_REST,
  callState,
  callInfo: { callId, remoteUserId, remoteUsername },
});

/** Another phone of the member has answered or declined it: nothing to tell. */
export const ELSEWHERE = 'elsewhere';

export function afterCallEvent(state: CallState, event: CallEvent, payload: CallPayload): CallState {
  const ended = (endReason: string): CallState => ({ ...state, callState: 'ENDED', endReason, reconnexion: false });
  switch (event) {
    case 'incoming':
      return begun('INCOMING', payload.callId, payload.callerId, payload.callerUsername);
    case 'ringing':
      return begun('OUTGOING', payload.callId, payload.calleeId, payload.calleeUsername);
    case 'accepted':
    case 'connected':
      return { ...state, callState: 'ACTIVE' };
    case 'reconnecting':
    case 'reconnected':
      return { ...state, reconnexion: event === 'reconnecting' };
    case 'rejected':
      return ended('rejected');
    case 'ended': {
      const { reason = 'ended' } = payload;
      const isHandled = reason === 'refuseParMoi' || reason === ELSEWHERE;
      return ended(state.callState === 'INCOMING' && !state.accepting && !isHandled ? 'manque' : reason);
    }
    case 'error':
      return ended(payload.code ?? 'error');
    default:
      return state;
  }
}
