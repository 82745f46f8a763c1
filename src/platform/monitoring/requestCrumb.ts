/** The server, and on the API the kind of thing that was asked for. */
const HARMLESS_START = /^[a-z]+:\/\/[^/?#]*(\/api\/v\d+\/[a-z-]+(?![^/?#]))?/i;

/** The reporter notes every request with its whole address, which holds search terms, names and ids. */
export function withoutPrivateAddress<Crumb extends { data?: Record<string, unknown> }>(crumb: Crumb): Crumb {
  const { url, method, status_code } = crumb.data ?? {};
  if (typeof url !== 'string' || !method) return crumb;
  return { ...crumb, data: { url: HARMLESS_START.exec(url)?.[0], method, status_code } };
}
