/** The scripts that run now. */
export interface RunningUpdate {
  channel: string | null;
  /** Updates must be made for it. */
  runtimeVersion: string | null;
  updateId: string | null;
  createdAt: Date | null;
  /** They came with the package rather than over the air. */
  isEmbedded: boolean;
  isEnabled: boolean;
}

/** Replaces the app's scripts without a new installation. Each call rejects when it fails. */
export interface Updates {
  running(): RunningUpdate;
  check(): Promise<{ isAvailable: boolean }>;
  fetch(): Promise<{ isNew: boolean; manifest?: unknown }>;
  /** Starts the app again, on what was fetched. */
  reload(): Promise<void>;
}

export const EMBEDDED = { channel: null, runtimeVersion: null, updateId: null, createdAt: null, isEmbedded: true };
