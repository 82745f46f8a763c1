import type { AppInfo } from './index';

export type { AppInfo } from './index';

export const appInfo: AppInfo = { version: '1.0.0', system: 'android', isRelease: false };
