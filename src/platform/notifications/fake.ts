import type { Notifications, PushMessage, PushPermission } from './types';

export type { Notifications, PushMessage, PushPermission } from './types';

const received = new Set<(message: PushMessage) => void>();
const opened = new Set<(message: PushMessage) => void>();

export const phone = {
  permission: { granted: false, canAskAgain: true } as PushPermission,
  /** What the member answers when asked. */
  answer: { granted: true, canAskAgain: true } as PushPermission,
  /** Addresses given up. */
  dropped: 0,
  isOffline: false,
  launchMessage: null as PushMessage | null,
  shown: [] as { title: string; body: string }[],
  channels: [] as string[],
};

export function receive(message: PushMessage) {
  for (const tell of [...received]) tell(message);
}

export function tap(message: PushMessage) {
  for (const tell of [...opened]) tell(message);
}

const subscribeTo =
  <T>(set: Set<T>) =>
  (listener: T) => {
    set.add(listener);
    return () => {
      set.delete(listener);
    };
  };

export const notifications: Notifications = {
  isSupported: true,
  receivesPushes: true,
  permission: async () => phone.permission,
  requestPermission: async () => {
    phone.permission = phone.answer;
    return phone.answer;
  },
  createChannel: async ({ id }) => void phone.channels.push(id),
  pushToken: async (project, installation) => `${project}/${installation}`,
  dropPushToken: async () => {
    if (phone.isOffline) throw new Error('No connection');
    phone.dropped += 1;
  },
  dismissAll: async () => void phone.shown.splice(0),
  setForegroundHandler: () => {},
  onReceived: subscribeTo(received),
  onOpened: subscribeTo(opened),
  takeLaunchMessage: async () => phone.launchMessage,
  showLocal: async (message) => void phone.shown.push(message),
};
