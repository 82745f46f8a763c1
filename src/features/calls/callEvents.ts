import type { IceCandidate, SessionDescription } from '#/platform/peer';

export type CallPhase = 'IDLE' | 'INCOMING' | 'OUTGOING' | 'ACTIVE' | 'ENDED';

export type CallEvent =
  | 'incoming'
  | 'ringing'
  | 'accepted'
  | 'rejected'
  | 'ended'
  | 'error'
  | 'connected'
  | 'remoteStream'
  | 'iceState'
  | 'reconnecting'
  | 'reconnected';

/** What comes with a signal of the server or an event of the service: each has a few of these. */
export interface CallPayload {
  callId?: string;
  callerId?: string;
  callerUsername?: string;
  callerAvatarUrl?: string | null;
  calleeId?: string;
  calleeUsername?: string;
  reason?: string;
  code?: string;
  message?: string;
  sdp?: SessionDescription;
  candidate?: IceCandidate | null;
  stream?: unknown;
  state?: string;
}

export type CallListener = (event: CallEvent, payload: CallPayload) => void;

export const callFailure = (code: string, message: string) => Object.assign(new Error(message), { code });
