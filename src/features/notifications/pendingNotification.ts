import { auFinDeSession } from '#/core/session/purge';

/** What came with a notification: its type, and the ids of what it is about. */
export type NotificationData = Record<string, unknown>;

let pending: NotificationData | null = null;
const subscribers = new Set<() => void>();

/** Keeps a tapped notification until there is a screen to open it from. The last one counts. */
export function deposerNotificationEnAttente(data: NotificationData) {
  pending = data;
  for (const tell of [...subscribers]) tell();
}

export function prendreNotificationEnAttente() {
  const taken = pending;
  pending = null;
  return taken;
}

// A member who signs out before the tabs stand must not leave it to the next one.
auFinDeSession(() => void prendreNotificationEnAttente());

export function abonnerNotificationEnAttente(tell: () => void) {
  subscribers.add(tell);
  return () => {
    subscribers.delete(tell);
  };
}
