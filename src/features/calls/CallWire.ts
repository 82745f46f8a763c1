import type { CallPush } from '#/core/socket/events';
import type { IceServer, Peer } from '#/platform/peer';
import type { MicrophonePermission } from '#/platform/recorder';
import type { CallEvent, CallListener, CallPayload } from './callEvents';

type Handler = (payload?: CallPayload) => void;

interface Signalling {
  connected: boolean;
  emit(name: string, payload: object): unknown;
  on(name: string, handler: Handler): unknown;
  off(name: string, handler: Handler): unknown;
}

/** What calls need of the app. */
export interface CallPorts {
  socket: () => Signalling | undefined;
  peer: Peer | null;
  requestPermission: () => Promise<MicrophonePermission>;
  iceServers: () => Promise<readonly IceServer[]>;
  /** Silences the rest of the app, and keeps the live channel open in the background. Answers how to end that. */
  occupyLine: () => () => void;
}

/** What is said of calls with the server, and who in the app hears of it. */
export abstract class CallWire {
  listeners = new Set<CallListener>();
  socketListenersAttached = false;
  socketHandlers = new Map<string, Handler>();

  protected ports: CallPorts;

  constructor(ports: CallPorts) {
    this.ports = ports;
  }

  /** What to do with each signal of the server. */
  protected abstract signals(): Record<CallPush, (payload: CallPayload) => unknown>;

  addListener(listener: CallListener) {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  }

  emit(event: CallEvent, payload: CallPayload = {}) {
    for (const tell of [...this.listeners]) tell(event, payload);
  }

  setupSocketListeners() {
    const socket = this.ports.socket();
    if (this.socketListenersAttached || !socket) return;
    this.socketListenersAttached = true;
    for (const [name, act] of Object.entries(this.signals())) {
      const handler: Handler = (payload) => act(payload ?? {});
      this.socketHandlers.set(`call:${name}`, handler);
      socket.on(`call:${name}`, handler);
    }
  }

  removeSocketListeners() {
    for (const [name, handler] of this.socketHandlers) this.ports.socket()?.off(name, handler);
    this.socketHandlers.clear();
    this.socketListenersAttached = false;
  }

  protected get isConnected() {
    return this.ports.socket()?.connected ?? false;
  }

  protected send(signal: string, payload: object) {
    this.ports.socket()?.emit(`call:${signal}`, payload);
  }
}
