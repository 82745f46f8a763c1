import { keyValue } from '#/platform/keyValue';

const PREFIX = 'brouillon-conversation:';
const ignore = () => {};

export const cleDeBrouillon = (chat: string, cacheKey: string) => `${PREFIX}${chat}:${cacheKey}`;

export const lireBrouillon = (key: string): Promise<string | null> => keyValue.getItem(key).catch(() => null);

/** Keeps the text exactly as typed; one of spaces only counts as none. */
export function ecrireBrouillon(key: string, text: string) {
  if (text.trim()) keyValue.setItem(key, text).catch(ignore);
  else effacerBrouillon(key);
}

export function effacerBrouillon(key: string) {
  keyValue.removeItem(key).catch(ignore);
}

export async function effacerTousLesBrouillons() {
  const keys = await keyValue.getAllKeys().catch((): string[] => []);
  const drafts = keys.filter((key) => key.startsWith(PREFIX));
  if (drafts.length) await keyValue.multiRemove(drafts).catch(ignore);
}
