import { isOffline, refreshNetwork } from '#/core/network/networkSnapshot';

const LONGEST_WAIT_MS = 1500;

/** A fresh reading of the network, unless the device takes too long over it. */
function readNetwork(): Promise<void> {
  return new Promise((resolve) => {
    const timer = setTimeout(resolve, LONGEST_WAIT_MS);
    const end = () => {
      clearTimeout(timer);
      resolve();
    };
    refreshNetwork().then(end, end);
  });
}

/** Whether a request could leave the device now. What it doesn't know yet counts as yes. */
export async function estJoignable(): Promise<boolean> {
  await readNetwork();
  return !isOffline();
}
