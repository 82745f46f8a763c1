const NAMED = /\/(referral|join|user|event|bet|wall|receipt|group)\/[^/?#]+/gi;
const SECRET = /([?&](?:code|token|invite|ref|event)=)[^&]+/gi;
const ORIGIN = /^([a-z][a-z\d+.-]*:\/\/)(?:[^/?#]*@)?([^/?#]*)/i;

/** An accepted address as a report may hold it: it says where the link led, not whose it was. */
export const redactUrlForTelemetry = (address: string) =>
  address.replace(NAMED, '/$1/[REDACTED]').replace(SECRET, '$1[REDACTED]');

/** Of a refused address only where it came from: what follows may be anybody's secret, under any name. */
export function originForTelemetry(address: string) {
  const [, scheme = '', host = ''] = ORIGIN.exec(address) ?? [];
  return scheme + host;
}
