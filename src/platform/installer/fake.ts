import type { Activity, Installer } from './types';

export type { CachedFile } from './types';

const fresh = () => ({
  /** The names of the files in the cache. */
  files: new Set<string>(),
  downloads: [] as string[],
  launched: [] as Activity[],
  /** What a download ends with, once it is half done. */
  answer: async (): Promise<number | null> => 200,
  launchFailure: null as Error | null,
});

export const device = fresh();
export const resetInstaller = () => void Object.assign(device, fresh());

export const installer: Installer = {
  cachedFile: (name) => ({
    uri: `file:///cache/${name}`,
    exists: () => device.files.has(name),
    remove: () => void device.files.delete(name),
    download: (address, onProgress) => {
      device.downloads.push(address);
      device.files.add(name);
      onProgress(10, -1);
      onProgress(50, 100);
      return device.answer();
    },
    contentAddress: () => `content://cache/${name}`,
  }),
  canLaunch: () => true,
  launch: async (activity) => {
    if (device.launchFailure) throw device.launchFailure;
    device.launched.push(activity);
  },
};
