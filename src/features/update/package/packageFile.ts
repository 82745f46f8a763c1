import { installer } from '#/platform/installer';

/** The one file that every download, reuse and removal works on. */
export const packageFile = () => installer.cachedFile('zebrolan-mise-a-jour.apk');

export function nettoyerApkTelecharge() {
  try {
    packageFile()?.remove();
  } catch {
    // What stays is checked again before any use.
  }
}
