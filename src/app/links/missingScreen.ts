import type { NavigationAction } from '@react-navigation/native';
import { ROUTES_TO_COME } from '#/app/navigation/routesToCome';
import { devLog } from '#/core/devLog';
import { navigationRef } from '#/core/navigation/navigationRef';
import { allerALOnglet, type Onglet } from '#/core/navigation/tabRequests';
import { monitoring } from '#/platform/monitoring';
import { currentAccess } from './access';

export const tabInsteadOf = (route: string) => (ROUTES_TO_COME as Record<string, Onglet | undefined>)[route];

/** For the navigation container: a screen that nobody has built yet must not be a dead end. */
export function openTabInstead({ type, payload }: Readonly<NavigationAction>) {
  const name = payload && 'name' in payload ? String(payload.name) : undefined;
  devLog.warn(`[NAVIGATION] nothing answers ${type}`, name ?? '');
  // While the screens of a new session are being built, the tabs themselves may be missing.
  if (!name || name === 'MainFlow' || currentAccess() !== 'member') return;
  const tab = tabInsteadOf(name);
  if (tab) allerALOnglet(navigationRef, tab);
  else monitoring.captureException(new Error(`No screen answers ${type} ${name}`));
}
