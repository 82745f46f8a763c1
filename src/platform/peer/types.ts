/** These three are passed on as WebRTC makes them, and never looked into. */
export type IceServer = object;
export type SessionDescription = object;
export type IceCandidate = object;

export interface Microphone {
  /** Answers whether it is muted now. */
  toggleMute(): boolean;
  close(): void;
  /** What the platform sends of it. */
  stream: unknown;
}

export interface ConnectionEvents {
  remoteStream(stream: unknown): void;
  candidate(candidate: IceCandidate): void;
  iceState(state: string): void;
}

/** Carries sound both ways. The other side is heard as soon as it arrives. */
export interface Connection {
  /** Both make the description the local one before they answer it. */
  offer(): Promise<SessionDescription>;
  answer(): Promise<SessionDescription>;
  setRemoteDescription(description: SessionDescription): Promise<void>;
  hasRemoteDescription(): boolean;
  addCandidate(candidate: IceCandidate): Promise<void>;
  close(): void;
}

/** Voice connections between two devices. */
export interface Peer {
  /** Needs the permission to record. */
  openMicrophone(): Promise<Microphone>;
  connect(iceServers: readonly IceServer[], microphone: Microphone | null, events: ConnectionEvents): Connection;
}
