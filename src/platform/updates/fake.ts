import { EMBEDDED, type RunningUpdate, type Updates } from './types';

export type { RunningUpdate } from './types';

const switchedOff = (): Updates => ({
  running: () => ({ ...EMBEDDED, isEnabled: false }),
  check: async () => ({ isAvailable: false }),
  fetch: async () => ({ isNew: false }),
  reload: async () => {},
});

export const updates = switchedOff();

/** Switches the service on, with these answers. */
export function scriptUpdates(answers: Partial<Updates> = {}, running: Partial<RunningUpdate> = {}) {
  Object.assign(updates, switchedOff(), { running: () => ({ ...EMBEDDED, isEnabled: true, ...running }) }, answers);
}
