import * as Service from 'expo-updates';
import type { Updates } from './types';

export type { RunningUpdate } from './types';

/** Enabled only in a build with an address and a signing certificate: see app.config.js. */
export const updates: Updates = {
  running: () => ({
    channel: Service.channel || null,
    runtimeVersion: Service.runtimeVersion || null,
    updateId: Service.updateId,
    createdAt: Service.createdAt,
    isEmbedded: Service.isEmbeddedLaunch || !Service.isEnabled,
    isEnabled: Service.isEnabled,
  }),
  check: () => Service.checkForUpdateAsync(),
  fetch: () => Service.fetchUpdateAsync(),
  reload: () => Service.reloadAsync(),
};
