import { type AcceptedLink, validateDeepLink } from '#/core/links/validateDeepLink';

export type CodeLu =
  | { type: 'ouvrir'; lien: AcceptedLink }
  | { type: 'parrainage'; code: string }
  | { type: 'refus'; raison: 'autreApp' | 'pasDansLApp' };

const NOT_HERE: CodeLu = { type: 'refus', raison: 'pasDansLApp' };

/** What the text of a QR code asks of the app. Anybody can print one: it passes the same gate as every link. */
export function lireCode(text: string): CodeLu {
  const lien = validateDeepLink(text.trim());
  if (!lien.ok) return lien.reason === 'unknown_path' ? NOT_HERE : { type: 'refus', raison: 'autreApp' };
  const isSignUp = lien.path.toLowerCase() === 'register';
  const code = isSignUp ? lien.query.referralCode : /^referral\/(.+)$/i.exec(lien.path)?.[1];
  if (code) return { type: 'parrainage', code };
  return isSignUp || lien.path === '' ? NOT_HERE : { type: 'ouvrir', lien };
}
