import { appInfo } from '#/platform/appInfo';
import { monitoring } from '#/platform/monitoring';
import { pinning } from '#/platform/pinning';
import { API_PINS, getApiHostname } from './environment';

let isActive = false;
let waiting = new Set<() => void>();

export const isPinningActive = () => isActive;

/** Runs the callback once the API host is known to be the right one, at once when it already is. */
export function onPinningReady(callback: () => void): () => void {
  if (isActive) {
    callback();
    return () => {};
  }
  waiting.add(callback);
  return () => {
    waiting.delete(callback);
  };
}

function report(error: unknown, security: string): never {
  monitoring.captureException(error, { tags: { security } });
  throw error;
}

async function pinApiHost(pins: readonly string[]) {
  // Work on this app goes on without pins; what members install never does.
  if (pins.length === 0 && !appInfo.isRelease) return;
  if (!pinning.isAvailable()) {
    report(new Error('[CertPinning] Native SSL pinning module unavailable in release build'), 'pinning_missing');
  }
  try {
    if (pins.length === 0) throw new Error('[CertPinning] EXPO_PUBLIC_API_PINS is empty in a release build');
    await pinning.pin(getApiHostname(), pins);
  } catch (error) {
    report(error, 'pinning_init_failed');
  }
}

/** Accepts the API host only under its known keys. Until this has succeeded, the socket doesn't connect. */
export async function initCertificatePinning(pins: readonly string[] = API_PINS) {
  await pinApiHost(pins);
  isActive = true;
  const ready = waiting;
  waiting = new Set();
  for (const run of ready) run();
}
