import { overWebRTC, type WebRTC } from './overWebRTC';
import type { Peer } from './types';

export type { Connection, IceCandidate, IceServer, Microphone, Peer, SessionDescription } from './types';

function play(stream: unknown) {
  const speaker = new Audio();
  speaker.srcObject = stream as MediaStream;
  speaker.play().catch(() => {});
  return () => {
    speaker.pause();
    speaker.srcObject = null;
  };
}

export const peer: Peer | null =
  'RTCPeerConnection' in globalThis && navigator.mediaDevices
    ? overWebRTC({
        getUserMedia: (constraints) => navigator.mediaDevices.getUserMedia(constraints),
        createConnection: (configuration) =>
          new RTCPeerConnection(configuration) as unknown as ReturnType<WebRTC['createConnection']>,
        play,
      })
    : null;
