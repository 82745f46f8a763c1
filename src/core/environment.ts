import { appInfo } from '#/platform/appInfo';

/** What a build is made with. Metro writes the values in, so each name stands here in full. */
const settings = {
  api: process.env.EXPO_PUBLIC_API_URL,
  productionApiHost: process.env.EXPO_PUBLIC_PRODUCTION_API_HOST || 'api.zebrolan.example',
  site: process.env.EXPO_PUBLIC_SITE_URL || 'https://www.zebrolan.example',
  share: process.env.EXPO_PUBLIC_SHARE_URL,
  imageCdnHost: process.env.EXPO_PUBLIC_IMAGE_CDN_HOST || 'images.zebrolan.example',
  animatedEmojis: process.env.EXPO_PUBLIC_ANIMATED_EMOJI_URL ?? '',
  crashReports: process.env.EXPO_PUBLIC_CRASH_REPORT_URL || undefined,
  apiPins: process.env.EXPO_PUBLIC_API_PINS,
  googleWebClient: process.env.EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID ?? '',
  pushProject: process.env.EXPO_PUBLIC_PUSH_PROJECT_ID,
  releases: process.env.EXPO_PUBLIC_RELEASE_REPOSITORY || 'code.zebrolan.example/zebrolan/android',
  support: process.env.EXPO_PUBLIC_SUPPORT_EMAIL || 'aide@zebrolan.example',
  stunServers:
    process.env.EXPO_PUBLIC_STUN_SERVERS ||
    'stun:stun.l.google.com:19302,stun:stun1.l.google.com:19302,stun:stun.cloudflare.com:3478',
  // Addresses that a hosting provider makes up are for previews: nobody should receive one in a link.
  previewDomains: (process.env.EXPO_PUBLIC_PREVIEW_DOMAINS || 'vercel.app,netlify.app').split(','),
};

/** Answers the API address, or stops the start with one clear line. */
export function checkApiAddress(value: string | undefined, { isRelease, pageOrigin }: typeof appInfo): string {
  const address = value?.trim() || (pageOrigin && `${pageOrigin}/api/v1`);
  if (!address) throw new Error('EXPO_PUBLIC_API_URL is not set: give the address of the API, ending with /api/v1.');
  if (isRelease && !address.toLowerCase().startsWith('https://')) {
    throw new Error('EXPO_PUBLIC_API_URL must use https:// in release builds.');
  }
  if (!/^https?:\/\/[^/]+/i.test(address)) throw new Error(`EXPO_PUBLIC_API_URL is not a web address: ${address}`);
  return address;
}

export const API_BASE_URL = checkApiAddress(settings.api, appInfo);
export const SOCKET_URL = API_BASE_URL.replace(/\/api\/v\d+$/, '');
export const SITE_DE_LA_MARQUE = settings.site.replace(/\/+$/, '');

export function baseDePartage(value?: string | null): string {
  const base = (value ?? '').trim().replace(/\/+$/, '');
  const host = /^https:\/\/([^/:]+)/i.exec(base)?.[1]?.toLowerCase();
  const isPreview = settings.previewDomains.some((domain: string) => host === domain || host?.endsWith(`.${domain}`));
  if (!host || isPreview || /\/api(\/|$)/i.test(base)) return SITE_DE_LA_MARQUE;
  return base;
}

export const SHARE_BASE_URL = baseDePartage(settings.share);

/** Where crash reports go; nothing is sent without it. */
export const CRASH_REPORT_URL = settings.crashReports;
/** The host whose pictures can be asked for in another size or form. */
export const IMAGE_CDN_HOST = settings.imageCdnHost;
/** The folder that holds the moving emojis; empty when there is none. */
export const ANIMATED_EMOJI_URL = settings.animatedEmojis.replace(/\/+$/, '');
/** SHA-256 of the public keys that the API host may present, in base64. */
export const API_PINS = (settings.apiPins ?? '').split(',').filter(Boolean);

/** The OAuth client of the server's project: identity tokens made for another one are refused there. */
export const GOOGLE_WEB_CLIENT_ID = settings.googleWebClient;
/** The project at the push service that the server sends through; no push arrives without it. */
export const PUSH_PROJECT_ID = settings.pushProject;
/** Where a call learns its public address when the server names no place for that. */
export const STUN_SERVERS: string[] = settings.stunServers.split(',');
/** Where packages are published, as host/account/repository. */
export const RELEASE_REPOSITORY = settings.releases;
export const ADRESSE_SUPPORT = settings.support;

export const hostOf = (address: string) => /^[a-z][a-z\d+.-]*:\/\/([^/:]+)/i.exec(address)?.[1];

export const getApiHostname = () => hostOf(API_BASE_URL) ?? settings.productionApiHost;

export const estApiDeProduction = (address: string) => address.toLowerCase().includes(settings.productionApiHost);
