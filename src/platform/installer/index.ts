import { requireOptionalNativeModule } from 'expo';
import { File, Paths } from 'expo-file-system';
import { startActivityAsync } from 'expo-intent-launcher';
import type { CachedFile, Installer } from './types';

export type { CachedFile } from './types';

/** The library names a refusal's status only in the message of its failure. */
function refusedStatus(failure: unknown) {
  const status = /response has status: (\d+)/.exec(String(failure))?.[1];
  if (!status) throw failure;
  return Number(status);
}

const asCachedFile = (file: File): CachedFile => ({
  uri: file.uri,
  exists: () => file.exists,
  remove: () => {
    if (file.exists) file.delete();
  },
  download: (address, onProgress) =>
    File.downloadFileAsync(address, file, {
      idempotent: true,
      onProgress: ({ bytesWritten, totalBytes }) => onProgress(bytesWritten, totalBytes),
    }).then(() => 200, refusedStatus),
  contentAddress: () => file.contentUri,
});

export const installer: Installer = {
  cachedFile: (name) => asCachedFile(new File(Paths.cache, name)),
  canLaunch: () => requireOptionalNativeModule('ExpoIntentLauncher') !== null,
  launch: async ({ action, ...intent }) => {
    await startActivityAsync(action, intent);
  },
};
