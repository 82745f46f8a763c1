export interface MicrophonePermission {
  granted: boolean;
  /** False once only the system's settings can grant it. */
  canAskAgain: boolean;
}

export interface RecordingStatus {
  isRecording: boolean;
  durationMs: number;
  /** In decibels: 0 is as loud as it gets. Null while the device tells none. */
  level: number | null;
}

/** One take. */
export interface Recording {
  status(): RecordingStatus;
  /** Gives the microphone back and answers the file's address, or null when nothing was written. */
  stop(): Promise<string | null>;
}

interface TakeSettings {
  bitRate?: number;
  /** The device stops by itself then; `stop()` still has to be called. */
  maxSeconds?: number;
}

/** Records a voice, in an MPEG-4 file. */
export interface Recorder {
  requestPermission(): Promise<MicrophonePermission>;
  /** Needs the permission. What plays stops; a call isn't interrupted, and then it fails. */
  start(settings?: TakeSettings): Promise<Recording>;
  /** In bytes; null when the file isn't there. */
  fileSize(uri: string): Promise<number | null>;
  /** Never fails. */
  deleteFile(uri: string): void;
  /** The file as a multipart form takes it here. */
  formFile(uri: string, name?: string, type?: string): Promise<Blob>;
}

export const FILE_NAME = 'voice.m4a';
export const FILE_TYPE = 'audio/mp4';
/** Enough for a voice: two minutes weigh about a megabyte. */
export const BIT_RATE = 64_000;
