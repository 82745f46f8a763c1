import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { MEMBER_KEYS } from '#/core/session/memberKeys';
import { updateRegionalPreferences } from '#/features/members/regionalApi';
import { keyValue } from '#/platform/keyValue';

/** Has the server write to the member in this language: titles, tiers, notifications. Fails with the request. */
export async function tellLanguage(locale: string) {
  const session = generationDeSession();
  await updateRegionalPreferences({ locale });
  if (sessionToujours(session)) await keyValue.setItem(MEMBER_KEYS.toldLanguage, locale).catch(() => {});
}

/** What this phone has told it since the sign-in; null for nothing yet. */
export const toldLanguage = () => keyValue.getItem(MEMBER_KEYS.toldLanguage).catch(() => null);
