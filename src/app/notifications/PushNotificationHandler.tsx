import { useEffect } from 'react';
import { useIsMember } from '#/app/links/access';
import { navigateWhenReady } from '#/app/links/navigateWhenReady';
import { navigationRef } from '#/core/navigation/navigationRef';
import { navigateFromNotification } from '#/features/notifications/navigateFromNotification';
import {
  abonnerNotificationEnAttente,
  prendreNotificationEnAttente,
} from '#/features/notifications/pendingNotification';
import { usePushNotifications } from '#/features/notifications/usePushNotifications';

function openPending() {
  const data = prendreNotificationEnAttente();
  if (!data) return;
  // The screens of a session that has just opened stand one frame later.
  requestAnimationFrame(() =>
    navigateWhenReady(navigationRef, () => navigateFromNotification(navigationRef, data.type, data)),
  );
}

function openPendingFromNowOn() {
  openPending();
  return abonnerNotificationEnAttente(openPending);
}

/** Opens each tapped notification as soon as the tabs are there to open it from. */
export function PushNotificationHandler() {
  const isMember = useIsMember();
  usePushNotifications();
  useEffect(() => (isMember ? openPendingFromNowOn() : undefined), [isMember]);
  return null;
}
