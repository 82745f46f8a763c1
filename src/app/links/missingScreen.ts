import type { NavigationAction } from '@react-navigation/native';
import { devLog } from '#/core/devLog';
import { monitoring } from '#/platform/monitoring';
import { currentAccess } from './access';

/** For the navigation container: a door that leads nowhere is a fault that we want to hear of. */
export function reportMissingScreen({ type, payload }: Readonly<NavigationAction>) {
  const name = payload && 'name' in payload ? String(payload.name) : undefined;
  devLog.warn(`[NAVIGATION] nothing answers ${type}`, name ?? '');
  // While the screens of a new session are being built, the tabs themselves may be missing.
  if (!name || name === 'MainFlow' || currentAccess() !== 'member') return;
  monitoring.captureException(new Error(`No screen answers ${type} ${name}`));
}
