export interface Haptics {
  impact(strength: 'light' | 'medium' | 'heavy' | 'soft' | 'rigid'): Promise<void>;
  notification(kind: 'success' | 'warning' | 'error'): Promise<void>;
  selection(): Promise<void>;
  /** The dry tick of a system clock or dial. */
  clockTick(): Promise<void>;
  /** Waits and vibrations in turn, in milliseconds, starting with a wait. */
  pattern(steps: readonly number[], repeat?: boolean): void;
  cancelPattern(): void;
}
