/** The phone's sound around a call. */
export interface CallAudio {
  /** Before `start`, which finds no Bluetooth headset without the member's leave. A refusal is no failure. */
  askForHeadset(): Promise<unknown>;
  /** The mode in which a voice goes to the earpiece or a headset. A notification of that title keeps it alive. */
  start(title: string): void;
  stop(): void;
  /** The pattern, waits and vibrations in turn, is played until the ringing ends. */
  startRingtone(vibration: readonly number[], seconds: number): void;
  stopRingtone(): void;
  startRingback(): void;
  stopRingback(): void;
  /** Off, the system chooses again: a headset, where there is one. */
  forceLoudspeaker(on: boolean): void;
  keepScreenOn(on: boolean): void;
}
