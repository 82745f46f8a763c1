import { prepareZXingModule } from 'barcode-detector';
import type { DevicePermission } from '#/platform/permission/types';
import { deviceCamera } from './overExpoCamera';
import type { Camera } from './types';

export { CodeCamera } from './overExpoCamera';

// Left alone, the reader fetches its decoder from another site, and silently reads nothing when it can't.
prepareZXingModule({ overrides: { locateFile: () => require('zxing-wasm/reader/zxing_reader.wasm') } });

/** A browser that was told no doesn't ask again. */
const final = ({ status }: DevicePermission): DevicePermission => ({ status, canAskAgain: status !== 'denied' });

export const camera: Camera = {
  ...deviceCamera,
  permission: async () => final(await deviceCamera.permission()),
  requestPermission: async () => final(await deviceCamera.requestPermission()),
};
