import type { Installer } from './types';

export type { CachedFile } from './types';

/** A page installs nothing: the browser downloads the package itself. */
export const installer: Installer = {
  cachedFile: () => null,
  canLaunch: () => false,
  launch: () => Promise.reject(new Error('A browser starts no activity.')),
};
