import { API_BASE_URL } from '#/core/environment';

const PROBE_EVERY_MS = 15_000;
const PROBE_TIMEOUT_MS = 5000;

/** Whether the server answers, whatever the phone's own network says. While it doesn't, its health is probed. */
export class ConnectivityManager {
  _isDown = false;
  _listeners = new Set<(isDown: boolean) => void>();
  _recoveryInterval: ReturnType<typeof setInterval> | null = null;

  private health: string;

  constructor(api = API_BASE_URL) {
    this.health = `${api.replace(/\/+$/, '')}/health`;
  }

  get isDown() {
    return this._isDown;
  }

  markDown() {
    if (this._isDown) return;
    this._isDown = true;
    this._notify();
    this._startRecovery();
  }

  markUp() {
    if (!this._isDown) return;
    this._isDown = false;
    this._stopRecovery();
    this._notify();
  }

  async retry() {
    if (await this._probe()) this.markUp();
  }

  // A plain request: the API client's own failure handling would mark the server down again.
  async _probe() {
    const abort = new AbortController();
    const timer = setTimeout(() => abort.abort(), PROBE_TIMEOUT_MS);
    try {
      // Kept after a probe, the connection may have died without a word by the next one, which would go over it.
      const answer = await fetch(this.health, { signal: abort.signal, headers: { Connection: 'close' } });
      return answer.ok;
    } catch {
      return false;
    } finally {
      clearTimeout(timer);
    }
  }

  subscribe(listener: (isDown: boolean) => void) {
    this._listeners.add(listener);
    return () => {
      this._listeners.delete(listener);
    };
  }

  _notify() {
    for (const tell of [...this._listeners]) tell(this._isDown);
  }

  _startRecovery() {
    // A listener told of the loss may have marked the server up again.
    if (this._recoveryInterval || !this._isDown) return;
    this._recoveryInterval = setInterval(() => void this.retry(), PROBE_EVERY_MS);
  }

  _stopRecovery() {
    if (this._recoveryInterval) clearInterval(this._recoveryInterval);
    this._recoveryInterval = null;
  }
}

export const connectivityManager = new ConnectivityManager();
