import type { ConnectionEvents, IceCandidate, Peer } from './types';

export type { Connection, IceCandidate, IceServer, Microphone, Peer, SessionDescription } from './types';

/** A device that notes what is open. */
export function createFakePeer() {
  const microphones = new Set<object>();
  const connections = new Set<{ events: ConnectionEvents; candidates: IceCandidate[] }>();
  const peer: Peer = {
    openMicrophone: async () => {
      const stream = { muted: false };
      microphones.add(stream);
      const toggleMute = () => {
        stream.muted = !stream.muted;
        return stream.muted;
      };
      return { stream, toggleMute, close: () => void microphones.delete(stream) };
    },
    connect: (_servers, _microphone, events) => {
      const open = { events, candidates: [] as IceCandidate[] };
      let hasRemote = false;
      connections.add(open);
      const describe = (type: string) => async () => {
        events.candidate({ candidate: type });
        return { type };
      };
      return {
        offer: describe('offer'),
        answer: describe('answer'),
        setRemoteDescription: async () => {
          hasRemote = true;
        },
        hasRemoteDescription: () => hasRemote,
        addCandidate: async (candidate) => void open.candidates.push(candidate),
        close: () => void connections.delete(open),
      };
    },
  };
  return { peer, microphones, connections };
}

export const { peer } = createFakePeer();
