/** "loading" runs from `play()` to the first sound. A track that has "ended" or "failed" can be played again. */
export type PlaybackPhase = 'idle' | 'loading' | 'playing' | 'paused' | 'ended' | 'failed';

/** Times are in seconds. */
export interface PlaybackStatus {
  phase: PlaybackPhase;
  position: number;
  /** Null until the file has told it; some recordings never do. */
  duration: number | null;
}

/** One recording. It holds nothing of the device before it is played or prepared. */
export interface Track {
  /** Pauses whichever other track sounds; fails during a recording or a call. After the end it starts over. */
  play(): void;
  /** On a silenced phone it stays "idle", until somebody has asked for it with `play()`. */
  playUnlessSilenced(): void;
  pause(): void;
  /** Works before the first `play()` too. */
  seek(seconds: number): void;
  setRate(rate: number): void;
  setMuted(muted: boolean): void;
  /** Fetches the sound without playing it, so that `play()` starts at once. */
  prepare(): void;
  /** The same object until something changes. */
  status(): PlaybackStatus;
  /** Tells of every change, and of the position about ten times a second. */
  subscribe(listener: (status: PlaybackStatus) => void): () => void;
  /** Stops it and gives the device back: it is "idle" at its start again. */
  release(): void;
}

/** Plays recordings, one at a time across the app. */
export interface AudioPlayer {
  open(address: string): Track;
  /** A recording and a call do so by themselves. */
  pauseAll(): void;
  /** For when the member leaves the app: what sounds, the phone pauses by itself; what still loads would begin in a pocket. */
  pauseLoading(): void;
}

/** What a platform has to bring for one recording. */
export interface Device {
  /** Not asked for, it keeps quiet on a silenced phone. */
  play(isAsked: boolean): void;
  pause(): void;
  seek(seconds: number): void;
  setRate(rate: number): void;
  setMuted(muted: boolean): void;
  release(): void;
}

export interface DeviceEvents {
  /** Only while it sounds. */
  progress(position: number, duration: number): void;
  /** It has stopped short of its end, by itself or because it was told to. */
  paused(): void;
  /** It would sound, were the phone not silenced. */
  silenced(): void;
  ended(): void;
  failed(): void;
}

export type OpenDevice = (address: string, events: DeviceEvents) => Device;

export const PROGRESS_EVERY_MS = 100;
