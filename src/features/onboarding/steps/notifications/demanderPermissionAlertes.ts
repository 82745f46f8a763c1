import { notifications } from '#/platform/notifications';

type PermissionAlertes = 'accordee' | 'bloquee' | 'refusee' | 'indisponible';

/** Asks the phone whether it may show notifications, unless it has answered already. */
export async function demanderPermissionAlertes(): Promise<PermissionAlertes> {
  try {
    const held = await notifications.permission();
    if (held.granted) return 'accordee';
    if (!held.canAskAgain) return 'bloquee';
    return (await notifications.requestPermission()).granted ? 'accordee' : 'refusee';
  } catch {
    return 'indisponible';
  }
}
