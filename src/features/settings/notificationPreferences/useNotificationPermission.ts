import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { getNotificationPermissionGranted } from '#/core/notifications/pushRegistration';
import { appState } from '#/platform/appState';

/** Whether the system allows notifications; null until it has answered. */
export function useNotificationPermission() {
  const [isAllowed, setAllowed] = useState<boolean | null>(null);
  useFocusEffect(
    useCallback(() => {
      let isFocused = true;
      const read = () => getNotificationPermissionGranted().then((answer) => isFocused && setAllowed(answer));
      read();
      // The screen keeps its focus while the member is in the system settings.
      const stop = appState.subscribe((phase) => phase === 'active' && read());
      return () => {
        isFocused = false;
        stop();
      };
    }, []),
  );
  return [isAllowed, setAllowed] as const;
}
