import { textOf } from '#/core/api/servedRows';
import { jourCalendaire } from '#/core/format/dates';
import type { Notification } from '#/core/notifications/mergeNotifications';
import { typeNormalise } from '#/features/notifications/pushData';

const JOURS = ['aujourdhui', 'hier', 'plusTot'] as const;

/** The newest notification of an event, and the earlier ones. */
export interface NotificationGroup {
  tete: Notification;
  suite: Notification[];
}

export interface DaySection {
  jour: (typeof JOURS)[number];
  groupes: NotificationGroup[];
}

export const eventIdDe = ({ data }: Notification) => textOf(data?.eventId) || null;

const cleDeRegroupement = (notification: Notification) =>
  /^(BET|EVENT)_/.test(typeNormalise(notification.type)) ? eventIdDe(notification) : null;

export function regrouper(notifications: readonly Notification[]) {
  const groups: NotificationGroup[] = [];
  const byEvent = new Map<string | null, NotificationGroup>();
  for (const notification of notifications) {
    const key = cleDeRegroupement(notification);
    const known = byEvent.get(key);
    if (known) known.suite.push(notification);
    else {
      const group = { tete: notification, suite: [] };
      groups.push(group);
      if (key) byEvent.set(key, group);
    }
  }
  return groups;
}

export const sectionsParJour = (groups: readonly NotificationGroup[], now: number): DaySection[] =>
  JOURS.map((jour) => ({
    jour,
    groupes: groups.filter(({ tete }) => jourCalendaire(tete.timestamp, now) === jour),
  })).filter(({ groupes }) => groupes.length > 0);
