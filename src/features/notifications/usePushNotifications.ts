import { useEffect } from 'react';
import { queryClient } from '#/core/cache/queryClient';
import { useSession } from '#/core/session/SessionContext';
import { useSocketEvent } from '#/core/socket/useSocketEvent';
import { useCelebrationSafe } from '#/features/ceremonies/CelebrationProvider';
import { notifications } from '#/platform/notifications';
import { alignerBandeauSurLeCompte } from './banner/bannerPreference';
import { asPushMessage, showInApp } from './foreground';
import { readElsewhere } from './list/marks';
import { notificationPreferencesQuery } from './notificationPreferences';
import { listenToNotifications } from './pushRouting';

// Kept outside the hook, whose caller is drawn anew with each session.
let wasSignedIn = false;

function alignBanners(isSignedIn: boolean) {
  const stop = alignerBandeauSurLeCompte(isSignedIn, wasSignedIn, () =>
    queryClient.fetchQuery(notificationPreferencesQuery),
  );
  wasSignedIn = isSignedIn;
  return stop;
}

/** Registers the phone of whoever is signed in, shows what comes while the app is open, and opens what is tapped. */
export function usePushNotifications() {
  const { isAuthenticated } = useSession();
  const celebration = useCelebrationSafe();
  useEffect(() => (isAuthenticated ? listenToNotifications(celebration) : undefined), [isAuthenticated, celebration]);
  useEffect(() => alignBanners(isAuthenticated), [isAuthenticated]);

  // Where no push arrives, the socket's message stands in for it.
  useSocketEvent('notification:new', (served) => {
    if (!notifications.receivesPushes) showInApp(asPushMessage(served), celebration);
  });
  useSocketEvent('notification:count', (told?: { count?: number }) => {
    if (told?.count === 0) readElsewhere(queryClient);
  });
}
