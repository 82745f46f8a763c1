import type { Feature } from '../base/feature.ts';
import { deviceRoutes, seedDevices } from './devices.ts';
import { ownDataRoutes } from './ownData.ts';
import { privacyRoutes } from './privacy.ts';

export const settingsFeature: Feature = { routes: [privacyRoutes, deviceRoutes, ownDataRoutes], seed: seedDevices };
