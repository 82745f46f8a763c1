export interface PushMessage {
  id: string;
  title: string | null;
  body: string | null;
  data: Record<string, unknown>;
}

export type PushPermission = { granted: boolean; canAskAgain: boolean };

interface PushChannel {
  id: string;
  name: string;
  /** Waits and vibrations in turn, in milliseconds. */
  vibration: readonly number[];
  lightColor: string;
}

/** Whether the system shows it, sounds, and counts it on the app's icon. */
interface PushPresentation {
  show: boolean;
  sound: boolean;
  badge: boolean;
}

export interface Notifications {
  /** Whether the system can show notifications at all. */
  isSupported: boolean;
  /** False in a browser and an emulator, which no server can push to. */
  receivesPushes: boolean;
  permission(): Promise<PushPermission>;
  requestPermission(): Promise<PushPermission>;
  /** The system's list of kinds, where it has one. */
  createChannel(channel: PushChannel): Promise<void>;
  /** This device's address at the push service, where it receives pushes. Another `installation` has another one. */
  pushToken(project: string, installation?: string): Promise<string>;
  /** Gives up what its addresses lead to: nothing that is still sent there arrives. Fails without a connection. */
  dropPushToken(): Promise<void>;
  /** Takes away what the system shows of the app. */
  dismissAll(): Promise<void>;
  /** Says what the system does with each message that comes while the app is open. */
  setForegroundHandler(handler: (message: PushMessage) => Promise<PushPresentation>): void;
  onReceived(listener: (message: PushMessage) => void): () => void;
  /** The member tapped a message. */
  onOpened(listener: (message: PushMessage) => void): () => void;
  /** The message whose tap started the app, once. */
  takeLaunchMessage(): Promise<PushMessage | null>;
  showLocal(message: { title: string; body: string; data?: Record<string, unknown> }): Promise<void>;
}
