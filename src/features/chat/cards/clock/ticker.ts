import { useSyncExternalStore } from 'react';

const TICK_MS = 1000;
const SLOW_MS = 60_000;

type Listener = () => void;

/** One clock for every countdown. It runs only while somebody listens. */
class TickerStore {
  fastListeners = new Set<Listener>();
  slowListeners = new Set<Listener>();
  intervalId: ReturnType<typeof setInterval> | null = null;
  lastSlowAt = 0;
  fastSnapshot = Date.now();
  slowSnapshot = this.fastSnapshot;

  subscribeFast = (listener: Listener) => this.subscribe(this.fastListeners, listener);
  subscribeSlow = (listener: Listener) => this.subscribe(this.slowListeners, listener);
  getFastSnapshot = () => this.fastSnapshot;
  getSlowSnapshot = () => this.slowSnapshot;

  private subscribe(listeners: Set<Listener>, listener: Listener) {
    listeners.add(listener);
    this.ensureRunning();
    return () => {
      listeners.delete(listener);
      this.maybeStop();
    };
  }

  private ensureRunning() {
    if (this.intervalId !== null) return;
    const now = Date.now();
    this.fastSnapshot = now;
    this.slowSnapshot = now;
    this.lastSlowAt = now;
    this.intervalId = setInterval(this.tick, TICK_MS);
  }

  private maybeStop() {
    if (this.intervalId === null || this.fastListeners.size + this.slowListeners.size > 0) return;
    clearInterval(this.intervalId);
    this.intervalId = null;
    this.lastSlowAt = 0;
  }

  private tick = () => {
    const now = Date.now();
    this.fastSnapshot = now;
    for (const tell of this.fastListeners) tell();
    if (now - this.lastSlowAt < SLOW_MS) return;
    this.lastSlowAt = now;
    this.slowSnapshot = now;
    for (const tell of this.slowListeners) tell();
  };
}

export const ticker = new TickerStore();

/** The time, anew each second or each minute. */
export function useTick(cadence: 'fast' | 'slow') {
  const isFast = cadence === 'fast';
  return useSyncExternalStore(
    isFast ? ticker.subscribeFast : ticker.subscribeSlow,
    isFast ? ticker.getFastSnapshot : ticker.getSlowSnapshot,
  );
}
