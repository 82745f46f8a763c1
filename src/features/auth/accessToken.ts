const MARGIN_MS = 60_000;

export function decodeBase64Url(text: string): string {
  const base64 = text.replace(/-/g, '+').replace(/_/g, '/');
  return atob(base64.padEnd(Math.ceil(base64.length / 4) * 4, '='));
}

/** A token that ran out less than a minute ago still counts: the server refuses it if it must. */
export function isTokenExpired(token: string, now = Date.now()): boolean {
  const parts = token.split('.');
  if (parts.length !== 3) return true;
  try {
    const { exp } = JSON.parse(decodeBase64Url(parts[1] as string));
    return Boolean(exp) && exp * 1000 < now - MARGIN_MS;
  } catch {
    return true;
  }
}
