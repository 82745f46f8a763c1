import type { Notifications, PushPermission } from './types';

export type { Notifications, PushMessage, PushPermission } from './types';

const toPermission = (permission: NotificationPermission): PushPermission => ({
  granted: permission === 'granted',
  canAskAgain: permission === 'default',
});
const supported = () => typeof Notification !== 'undefined';
const none = { granted: false, canAskAgain: false };

// A page shows messages of its own, but no server reaches it once it is closed.
export const notifications: Notifications = {
  isSupported: supported(),
  receivesPushes: false,
  permission: async () => (supported() ? toPermission(Notification.permission) : none),
  requestPermission: async () => (supported() ? toPermission(await Notification.requestPermission()) : none),
  createChannel: async () => {},
  pushToken: () => Promise.reject(new Error('A browser has no push address.')),
  dropPushToken: async () => {},
  dismissAll: async () => {},
  setForegroundHandler: () => {},
  onReceived: () => () => {},
  onOpened: () => () => {},
  takeLaunchMessage: async () => null,
  showLocal: async ({ title, body }) => {
    if (supported() && Notification.permission === 'granted') new Notification(title, { body });
  },
};
