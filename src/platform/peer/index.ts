import { NativeModules } from 'react-native';
import { overWebRTC, type WebRTC } from './overWebRTC';
import type { Peer } from './types';

export type { Connection, IceCandidate, IceServer, Microphone, Peer, SessionDescription } from './types';

// Without its native part the library throws as it loads; with it, a start has no use for it.
const library = (): typeof import('react-native-webrtc') => require('react-native-webrtc');

/** Null in a build without WebRTC. */
export const peer: Peer | null = NativeModules.WebRTCModule
  ? overWebRTC({
      getUserMedia: (constraints) => library().mediaDevices.getUserMedia(constraints),
      createConnection: (configuration) => {
        // The library's own setting, which its types leave out: else a call ends with the network that it began on.
        const onAnyNetwork: object = { ...configuration, continualGatheringPolicy: 'gather_continually' };
        return new (library().RTCPeerConnection)(onAnyNetwork) as unknown as ReturnType<WebRTC['createConnection']>;
      },
    })
  : null;
