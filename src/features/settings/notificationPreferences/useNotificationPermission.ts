import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { getNotificationPermissionGranted, isPushOptedOut } from '#/core/notifications/pushRegistration';
import { appState } from '#/platform/appState';

/**
 * Whether the system allows notifications; null until it has answered. And whether the member has switched them off on
 * this very phone, whatever their account says.
 */
export function useNotificationPermission() {
  const [isAllowed, setAllowed] = useState<boolean | null>(null);
  const [isOptedOut, setOptedOut] = useState(false);
  useFocusEffect(
    useCallback(() => {
      let isFocused = true;
      const read = async () => {
        const [granted, optedOut] = await Promise.all([getNotificationPermissionGranted(), isPushOptedOut()]);
        if (!isFocused) return;
        setAllowed(granted);
        setOptedOut(optedOut);
      };
      void read();
      // The screen keeps its focus while the member is in the system settings.
      const stop = appState.subscribe((phase) => phase === 'active' && void read());
      return () => {
        isFocused = false;
        stop();
      };
    }, []),
  );
  const noteEnabled = () => {
    setAllowed(true);
    setOptedOut(false);
  };
  return { isAllowed, isOptedOut, noteEnabled };
}
