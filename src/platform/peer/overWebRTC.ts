import type { IceCandidate, Peer, SessionDescription } from './types';

type Track = { enabled: boolean; stop(): void };
type Stream = { getTracks(): Track[] };

/** What a browser and the phone's library have in common. */
export interface WebRTC {
  getUserMedia(constraints: object): Promise<Stream>;
  createConnection(configuration: object): {
    iceConnectionState?: string;
    remoteDescription: unknown;
    addTrack(track: Track, stream: Stream): unknown;
    addEventListener(name: string, listener: (event: { streams?: unknown[]; candidate?: IceCandidate }) => void): void;
    createOffer(options: object): Promise<SessionDescription>;
    createAnswer(): Promise<SessionDescription>;
    setLocalDescription(description: SessionDescription): Promise<void>;
    setRemoteDescription(description: SessionDescription): Promise<void>;
    addIceCandidate(candidate: IceCandidate): Promise<void>;
    close(): void;
  };
  /** Where a stream isn't heard by itself. Answers how to silence it. */
  play?(stream: unknown): () => void;
}

export const overWebRTC = ({ getUserMedia, createConnection, play }: WebRTC): Peer => ({
  openMicrophone: async () => {
    const stream = await getUserMedia({ audio: true, video: false });
    return {
      stream,
      toggleMute: () => {
        const [track] = stream.getTracks();
        if (!track) return false;
        track.enabled = !track.enabled;
        return !track.enabled;
      },
      close: () => {
        for (const track of stream.getTracks()) track.stop();
      },
    };
  },

  connect: (iceServers, microphone, events) => {
    const connection = createConnection({ iceServers });
    const own = microphone?.stream as Stream | undefined;
    if (own) for (const track of own.getTracks()) connection.addTrack(track, own);
    let silence: (() => void) | undefined;
    connection.addEventListener('track', ({ streams: [stream] = [] }) => {
      if (!stream) return;
      silence?.();
      silence = play?.(stream);
      events.remoteStream(stream);
    });
    connection.addEventListener('icecandidate', ({ candidate }) => {
      if (candidate) events.candidate(candidate);
    });
    connection.addEventListener('iceconnectionstatechange', () =>
      events.iceState(connection.iceConnectionState ?? 'unknown'),
    );

    const madeLocal = async (description: SessionDescription) => {
      await connection.setLocalDescription(description);
      return description;
    };
    return {
      offer: () => connection.createOffer({ offerToReceiveAudio: true, offerToReceiveVideo: false }).then(madeLocal),
      answer: () => connection.createAnswer().then(madeLocal),
      setRemoteDescription: (description) => connection.setRemoteDescription(description),
      hasRemoteDescription: () => Boolean(connection.remoteDescription),
      addCandidate: (candidate) => connection.addIceCandidate(candidate),
      close: () => {
        silence?.();
        connection.close();
      },
    };
  },
});
