import type { Visits } from '../visit.ts';

export const NOTIFICATION_VISITS: Visits<'NotificationsScreen'> = {
  NotificationsScreen: [{ name: 'all' }, { name: 'bets', taps: ['notifications-filtre-paris'] }],
};
