/** The phone's sound around a call. */
export interface CallAudio {
  /** The mode in which a voice goes to the earpiece or a headset. */
  start(): void;
  stop(): void;
  startRingtone(vibration: readonly number[], seconds: number): void;
  stopRingtone(): void;
  startRingback(): void;
  stopRingback(): void;
  /** Null gives the route back to the system. */
  forceLoudspeaker(on: boolean | null): void;
  keepScreenOn(on: boolean): void;
}
