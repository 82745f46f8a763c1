import { isDeepLinkPathAllowed } from '#/core/links/validateDeepLink';

/** What a link with a malformed code brings in its place. */
export const BROKEN_LINK_CODE = '__invalid__';

/** The code in what was typed or pasted, which may be a whole link; null when it can't be one. */
export function inviteCodeIn(text: string) {
  const code = /join\/([\w-]+)/i.exec(text)?.[1] ?? text.trim();
  return code !== BROKEN_LINK_CODE && isDeepLinkPathAllowed(`join/${code}`) ? code : null;
}
