import { useEffect, useState } from 'react';
import { appState } from '#/platform/appState';
import { camera } from '#/platform/camera';
import { links } from '#/platform/links';
import type { DevicePermission } from '#/platform/permission/types';

/** Stands for a permission that the device can't tell: asking is the only way to learn it. */
const NEVER_ASKED: DevicePermission = { status: 'undetermined', canAskAgain: true };

const read = () => camera.permission().catch(() => NEVER_ASKED);
const request = () => camera.requestPermission().catch(read);

async function readOrAsk() {
  const known = await read();
  return known.status === 'undetermined' && known.canAskAgain ? request() : known;
}

/** Asks once by itself, and sees what was changed in the system's settings. `null` until the member has answered. */
export function useCameraPermission() {
  const [permission, setPermission] = useState<DevicePermission | null>(null);
  useEffect(() => {
    void readOrAsk().then(setPermission);
    return appState.subscribe((phase) => {
      if (phase === 'active')
        camera.permission().then(
          (now) => setPermission((before) => before && now),
          () => {},
        );
    });
  }, []);

  async function ask() {
    const answer = await request();
    setPermission(answer);
    return answer;
  }

  /** Whoever left the system's question without an answer counts as refusing for good, and can still be asked. */
  async function askOrOpenSettings() {
    const { status, canAskAgain } = await ask();
    if (status !== 'granted' && !canAskAgain) links.openSettings().catch(() => {});
  }

  return { permission, ask, askOrOpenSettings };
}
