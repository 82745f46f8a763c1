import { type BrowserColors, links } from '#/platform/links';
import { type AcceptedLink, APP_SCHEME, validateDeepLink } from './validateDeepLink';

type Router = (link: AcceptedLink) => void;

export interface LinkOptions {
  /** Runs just before a link of the app is followed, to close what stands over the screens. */
  avantNavigationInterne?: () => void;
}

let router: Router | null = null;

/** The navigation takes the links of the app itself, until the answered function is called. */
export function enregistrerRouteurInterne(next: Router) {
  router = next;
  return () => {
    if (router === next) router = null;
  };
}

export function adresseInterne({ path, query }: AcceptedLink) {
  const search = new URLSearchParams(query).toString();
  return `${APP_SCHEME}://${path}${search && `?${search}`}`;
}

/** Without a navigation yet, the address takes the way round through the system and comes back. */
export function routerDansLApp(link: AcceptedLink) {
  if (router) router(link);
  else links.open(adresseInterne(link)).catch(() => {});
}

/** The link when it leads to a screen of the app; the bare address of the site doesn't. */
export function lienZebrolan(address: string): AcceptedLink | undefined {
  const link = validateDeepLink(address);
  return link.ok && link.path ? link : undefined;
}

export function ouvrirLienInterne(address: string, { avantNavigationInterne }: LinkOptions = {}): boolean {
  const link = lienZebrolan(address);
  if (!link) return false;
  avantNavigationInterne?.();
  routerDansLApp(link);
  return true;
}

let browserIsOpening = false;

/** Fails only when nothing on the device can open the address. */
export async function ouvrirDansLeNavigateur(address: string, colors?: BrowserColors): Promise<void> {
  if (!/^https?:\/\//i.test(address)) return links.open(address);
  // A second tap on the way there opens nothing more.
  if (browserIsOpening) return;
  browserIsOpening = true;
  try {
    await links.openInApp(address, colors).catch(() => links.open(address));
  } finally {
    browserIsOpening = false;
  }
}

export async function ouvrirLien(address: string, colors?: BrowserColors, options?: LinkOptions): Promise<void> {
  if (!ouvrirLienInterne(address, options)) await ouvrirDansLeNavigateur(address, colors);
}
