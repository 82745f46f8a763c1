import { getHasAccount } from '#/core/session/tokenStore';
import { keyValue } from '#/platform/keyValue';

const MARKER = '@zebrolan_onboarding_completed';

/** A device that has held an account goes to the sign-in, a new one to the welcome screen. */
export async function premierEcran(): Promise<'Login' | 'Welcome'> {
  const marker = await keyValue.getItem(MARKER).catch(() => undefined);
  if (marker === 'true') return 'Login';
  const known = await getHasAccount().catch(() => false);
  // The marker may have been lost while the secure store still remembers.
  if (known && marker !== undefined) await keyValue.setItem(MARKER, 'true').catch(() => {});
  return known ? 'Login' : 'Welcome';
}
