import { originForTelemetry, redactUrlForTelemetry } from '#/core/links/redactUrl';
import { APP_SCHEME, type DeepLinkValidation, validateDeepLink } from '#/core/links/validateDeepLink';
import { appInfo } from '#/platform/appInfo';
import { links } from '#/platform/links';
import { monitoring } from '#/platform/monitoring';
import { DEV_ROWS } from './pathTable';

/** Lets an address through the gate and notes what became of it, without its secrets. */
export function receiveLink(address: string, accepted: string, refused: string): DeepLinkValidation {
  const link = validateDeepLink(address);
  monitoring.breadcrumb(
    link.ok
      ? {
          category: 'deeplink',
          level: 'info',
          message: accepted,
          data: { url: redactUrlForTelemetry(link.sanitizedUrl) },
        }
      : {
          category: 'security',
          level: 'warning',
          message: refused,
          data: { reason: link.reason, url: originForTelemetry(address) },
        },
  );
  return link;
}

/** In a browser the page's own address is an address of the app. */
function inOwnScheme(address: string) {
  const page = `${appInfo.pageOrigin}/`;
  return address.startsWith(page) ? `${APP_SCHEME}://${address.slice(page.length)}` : address;
}

async function read(): Promise<DeepLinkValidation | null> {
  const address = await links.launchAddress();
  if (!address) return null;
  const own = inOwnScheme(address);
  if (Object.values(DEV_ROWS).some(({ path }) => own === `${APP_SCHEME}://${path}`)) return null;
  return receiveLink(own, 'App opened via deep link', 'Initial deep link rejected');
}

let reading: Promise<DeepLinkValidation | null> | undefined;

/** The link that started the app, if one did. Read once. */
export const launchLink = () => {
  reading ??= read().catch(() => null);
  return reading;
};

export const reinitialiserUrlInitiale = () => {
  reading = undefined;
};
